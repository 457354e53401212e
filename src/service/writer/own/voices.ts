import { defineTexts } from '#core/config/locale.ts'
import type { CaptionTone } from '#posts/rewrite-options.ts'

type ByTone = Record<CaptionTone, string[]>

/** The lines that depend on the tone and not on the product. They invite; they promise nothing. */
export const VOICES = defineTexts({
  tr: {
    price: 'Fiyat',
    formalLeads: ['Beğeninize sunuyoruz', 'Sizin için öne çıkardık', 'Yakından tanıtmak isteriz'],
    order: {
      samimi: [
        'Aklınıza takılan bir şey olursa bize yazın.',
        'Sipariş ve sorularınız için bir mesaj yeter.',
        'Ayrıntılar için bize yazın, seve seve anlatalım.',
      ],
      eglenceli: [
        'Gerisi bir mesaja bakar.',
        'İkna olduysanız mesaj kutumuz burada.',
        'Siz yazın, biz anlatalım.',
      ],
      satis: [
        'Sipariş için hemen mesaj gönderin.',
        'Sizin olsun: sipariş için bize yazın.',
        'Bir mesajla siparişinizi verin.',
      ],
      profesyonel: [
        'Ayrıntılı bilgi ve sipariş için bizimle iletişime geçebilirsiniz.',
        'Sorularınızı mesajla iletebilirsiniz.',
        'Bilgi almak için bize ulaşabilirsiniz.',
      ],
    } satisfies ByTone,
    book: ['Randevu ve bilgi için bize yazabilirsiniz.', 'Size uygun zamanı konuşmak için bir mesaj yeter.'],
    ask: ['Sorularınız için bize yazabilirsiniz.', 'Merak ettiğiniz bir şey olursa bir mesaj yeter.'],
    subscribe: 'Sorularınızı yorumlara yazabilir, devamı için kanala abone olabilirsiniz.',
    storyLeads: ['Göz atın', 'Aklınızda olsun', 'Bize sorun'],
    sectorTags: {
      food: 'lezzet',
      fashion: 'moda',
      beauty: 'bakım',
      home: 'dekorasyon',
      craft: 'tasarım',
      retail: 'alışveriş',
    } as Record<string, string>,
    anyShopTag: 'küçükişletme',
  },
  en: {
    price: 'Price',
    formalLeads: ['We are pleased to present', 'In focus', 'Allow us to introduce'],
    order: {
      samimi: [
        'Any questions? Just drop us a line.',
        'To order or ask, a message is all it takes.',
        'Write to us and we will gladly tell you more.',
      ],
      eglenceli: [
        'The rest is one message away.',
        'Convinced? You know where our inbox is.',
        'Go on, send that message.',
      ],
      satis: [
        'Message us now to order.',
        'Make it yours: write to us to order.',
        'Order with a single message.',
      ],
      profesyonel: [
        'For details and orders, please get in touch.',
        'We will be glad to answer your questions by message.',
        'Please contact us for more information.',
      ],
    },
    book: ['Write to us to book or to ask.', 'Send us a message and we will find a time.'],
    ask: ['Any questions? Write to us.', 'If anything is unclear, send us a message.'],
    subscribe: 'Leave your questions in the comments, and subscribe for more.',
    storyLeads: ['Take a look', 'One to remember', 'Ask us'],
    sectorTags: {
      food: 'foodie',
      fashion: 'fashion',
      beauty: 'beauty',
      home: 'homedecor',
      craft: 'design',
      retail: 'shopping',
    },
    anyShopTag: 'smallbusiness',
  },
})
