import { defineTexts } from '#core/config/locale.ts'

/** The lines that depend on the tone and not on the product. They invite; they promise nothing. */
export const VOICES = defineTexts({
  tr: {
    price: 'Fiyat',
    formalLeads: ['Bilginize sunarız', 'Dikkatinize sunarız', 'Sizlerle paylaşmak isteriz'],
    order: {
      samimi: [
        'Sipariş vermek isterseniz mesajınızı bekleriz.',
        'Beğendiyseniz yazın, sizin için ayıralım.',
        'Sipariş için bir mesaj yeter.',
        'Gerisi bir mesaja bakar.',
      ],
      satis: [
        'Sipariş için hemen mesaj gönderin.',
        'Sizin olsun: sipariş için bize yazın.',
        'Bir mesajla siparişinizi verin.',
        'Karar verdiyseniz yazın, siparişinizi alalım.',
        'Siparişiniz bir mesaj uzağınızda.',
      ],
      profesyonel: [
        'Ayrıntılı bilgi ve sipariş için bizimle iletişime geçebilirsiniz.',
        'Siparişlerinizi mesajla iletebilirsiniz.',
        'Siparişleriniz için mesajınızı bekliyoruz.',
      ],
    },
    book: [
      'Randevu ve bilgi için bize yazabilirsiniz.',
      'Size uygun zamanı konuşmak için bir mesaj yeter.',
      'Randevu için mesajınızı bekliyoruz.',
    ],
    apply: [
      'Başvuru için bize yazabilirsiniz.',
      'Başvurunuzu mesajla iletebilirsiniz.',
      'Başvurmak isteyenlerin mesajını bekliyoruz.',
    ],
    subscribe: 'Sorularınızı yorumlara yazabilir, devamı için kanala abone olabilirsiniz.',
  },
  en: {
    price: 'Price',
    formalLeads: ['For your information', 'For your attention', 'For your consideration'],
    order: {
      samimi: [
        'If you would like to order, send us a message.',
        'If you like it, write to us and we will put it aside for you.',
        'To order, a message is all it takes.',
        'The rest is one message away.',
      ],
      satis: [
        'Message us now to order.',
        'Make it yours: write to us to order.',
        'Order with a single message.',
        'Made up your mind? Write to us and we will take your order.',
        'Your order is one message away.',
      ],
      profesyonel: [
        'For details and orders, please get in touch.',
        'Please send us your order by message.',
        'Orders are welcome by message.',
      ],
    },
    book: [
      'Write to us to book or to ask.',
      'Send us a message and we will find a time.',
      'For an appointment, send us a message.',
    ],
    apply: ['To apply, write to us.', 'Applications are welcome by message.', 'Send us a message to apply.'],
    subscribe: 'Leave your questions in the comments, and subscribe for more.',
  },
})
