import type { Bilingual } from '#core/config/locale.ts'

/** Posts that are true of any shop: they ask and thank, and claim nothing. */
export const POST_IDEAS: Bilingual<[title: string, text: string]>[] = [
  {
    tr: [
      'Perde arkası',
      'Hep bitmiş hâlini görüyorsunuz, bugün sıra öncesinde. İşte bizim taraftan bir kare.\n\nBaşka neyi merak ediyorsunuz? Yorumlara yazın, onu da gösterelim.',
    ],
    en: [
      'Behind the scenes',
      'You always see the finished thing, so today here is what comes before it: a picture from our side.\n\nWhat else are you curious about? Tell us in the comments.',
    ],
  },
  {
    tr: [
      'Sizin favoriniz hangisi?',
      'Bizim için seçmek zor, o yüzden size soruyoruz: bizde en çok neyi seviyorsunuz?\n\nYorumlara yazın, bakalım hangisi öne çıkacak.',
    ],
    en: [
      'Which is your favourite?',
      'We find it hard to choose, so we are asking you: what do you like best here?\n\nTell us in the comments and we will see what comes out on top.',
    ],
  },
  {
    tr: [
      'Siz sorun, biz yanıtlayalım',
      'Sormak isteyip de fırsat bulamadığınız bir şey var mı? Bugün sorular sizden, yanıtlar bizden.\n\nYorumlara ya da mesaja bekliyoruz.',
    ],
    en: [
      'You ask, we answer',
      'Is there something you always meant to ask? Today the questions are yours and the answers ours.\n\nWrite in the comments or send us a message.',
    ],
  },
  {
    tr: [
      'Müşterilere teşekkür',
      'Küçük bir işletmede her selamın, her tavsiyenin yeri büyük. Bizi seçen, eşine dostuna anlatan herkese teşekkür ederiz.\n\nİyi ki varsınız.',
    ],
    en: [
      'Thanks to our customers',
      'In a small business every hello and every recommendation counts. Thank you to all who choose us and tell their friends.\n\nWe are glad to have you.',
    ],
  },
  {
    tr: [
      'Tanışalım',
      'Aramıza yeni katılanlara merhaba! Bu sayfanın arkasında biz varız; mesajlarınızı da biz okuyoruz.\n\nSiz bizi nereden duydunuz?',
    ],
    en: [
      'Let us introduce ourselves',
      'Hello to everyone who is new here! We are the people behind this page, and the ones who read your messages.\n\nHow did you hear about us?',
    ],
  },
  {
    tr: [
      'Sırada ne olsun?',
      '“Keşke bu da olsa” dediğiniz bir şey var mı? Fikrinizi merak ediyoruz.\n\nAklınızdakini yorumlara yazın.',
    ],
    en: [
      'What should come next?',
      'Is there something you wish we had? We would love to hear your idea.\n\nTell us in the comments.',
    ],
  },
  {
    tr: [
      'Sizden gelenler',
      'Bizimle ilgili bir fotoğraf paylaşırsanız bizi de etiketleyin. Sizin gözünüzden görmeyi çok isteriz.',
    ],
    en: [
      'Your pictures',
      'If you share a photo that has to do with us, tag us too. We would love to see it through your eyes.',
    ],
  },
]
