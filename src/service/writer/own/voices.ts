import { defineTexts } from '#core/config/locale.ts'
import type { CaptionTone } from '#posts/rewrite-options.ts'

type ByTone = Record<CaptionTone, string[]>

/** The lines that depend on the tone and not on the product. They invite; they promise nothing. */
export const VOICES = defineTexts({
  tr: {
    price: 'Fiyat',
    formalLeads: ['Beğeninize sunuyoruz', 'Dikkatinize sunuyoruz', 'Yakından tanıtmak isteriz'],
    plainLeads: ['Bilginize sunarız', 'İlgilenenlerin dikkatine'],
    order: {
      samimi: [
        'Aklınıza takılan bir şey olursa bize yazın.',
        'Sipariş vermek isterseniz mesajınızı bekleriz.',
        'Merak ettiklerinizi yorumlarda sorabilirsiniz.',
        'Bir mesaj atın, gerisini konuşalım.',
        'Sipariş ve sorularınız için bir mesaj yeter.',
        'Ayrıntılar için bize yazın, seve seve anlatalım.',
      ],
      eglenceli: [
        'Gerisi bir mesaja bakar.',
        'İkna olduysanız mesaj kutumuz burada.',
        'Siz sorun, biz anlatalım.',
        'Aklınızda kalacağına bir mesaj atın.',
      ],
      satis: [
        'Sipariş için hemen mesaj gönderin.',
        'Sizin olsun: sipariş için bize yazın.',
        'Bir mesajla siparişinizi verin.',
        'Karar verdiyseniz yazın, siparişinizi alalım.',
      ],
      profesyonel: [
        'Ayrıntılı bilgi ve sipariş için bizimle iletişime geçebilirsiniz.',
        'Sorularınızı mesajla iletebilirsiniz.',
        'Bilgi almak için bize ulaşabilirsiniz.',
        'Siparişleriniz için mesajınızı bekliyoruz.',
      ],
    } satisfies ByTone,
    book: [
      'Randevu ve bilgi için bize yazabilirsiniz.',
      'Size uygun zamanı konuşmak için bir mesaj yeter.',
      'Randevu için mesajınızı bekliyoruz.',
    ],
    ask: [
      'Sorularınız için bize yazabilirsiniz.',
      'Ayrıntılı bilgi için bize ulaşabilirsiniz.',
      'Sormak istediğiniz bir şey olursa buradayız.',
      'Bilgi almak için mesaj gönderebilirsiniz.',
    ],
    subscribe: 'Sorularınızı yorumlara yazabilir, devamı için kanala abone olabilirsiniz.',
    storyLeads: ['Göz atın', 'Aklınızda olsun', 'Bize sorun'],
    anyShopTag: 'küçükişletme',
  },
  en: {
    price: 'Price',
    formalLeads: ['We are pleased to present', 'In focus', 'Allow us to introduce'],
    plainLeads: ['For your information', 'For your attention'],
    order: {
      samimi: [
        'Any questions? Just drop us a line.',
        'If you would like to order, send us a message.',
        'Ask us anything in the comments.',
        'Send us a message and we will take it from there.',
        'To order or ask, a message is all it takes.',
        'Write to us and we will gladly tell you more.',
      ],
      eglenceli: [
        'The rest is one message away.',
        'Convinced? You know where our inbox is.',
        'Go on, send that message.',
        'You ask, we answer.',
      ],
      satis: [
        'Message us now to order.',
        'Make it yours: write to us to order.',
        'Order with a single message.',
        'Made up your mind? Write to us and we will take your order.',
      ],
      profesyonel: [
        'For details and orders, please get in touch.',
        'We will be glad to answer your questions by message.',
        'Please contact us for more information.',
        'Orders are welcome by message.',
      ],
    },
    book: [
      'Write to us to book or to ask.',
      'Send us a message and we will find a time.',
      'For an appointment, send us a message.',
    ],
    ask: [
      'If you have any questions, write to us.',
      'Please get in touch for details.',
      'We are here if you would like to ask anything.',
      'Send us a message to find out more.',
    ],
    subscribe: 'Leave your questions in the comments, and subscribe for more.',
    storyLeads: ['Take a look', 'One to remember', 'Ask us'],
    anyShopTag: 'smallbusiness',
  },
})
