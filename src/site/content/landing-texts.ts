/*
 * Carries the wording of the Pelora landing page, from the headline to the closing call to action,
 * as one record per language with the same keys. Platform names stand outside that table because
 * they read the same in both languages. The type at the end is derived from the Turkish record, so
 * components can take the texts of one language as a value without a hand-written interface.
 */
import { defineTexts } from '#core/config/locale.ts'

/**
 * Bare brand names in display order. The sub texts below name the same six in running prose and in
 * a different order, so a platform added here has to be written into both of them as well.
 */
export const LANDING_PLATFORMS = ['Instagram', 'Facebook', 'TikTok', 'YouTube', 'X', 'LinkedIn']

/**
 * Some texts are bound to things beside them. The visual texts, alt text included, all describe
 * the spinach pastry in the hero photo, so a new photo means new wording in both languages. The
 * title above the steps states their number, three, which has to equal the length of the steps
 * array. The line under the examples title says that the captions rest on details in the photo, a
 * claim the sample posts must bear out.
 */
export const LANDING_TEXTS = defineTexts({
  tr: {
    h1: 'Ürün fotoğrafından hazır sosyal medya gönderisi',
    sub: 'Pelora fotoğrafa bakar; Instagram, TikTok, YouTube, X, Facebook ve LinkedIn için Türkçe açıklama ve etiket yazar. Sen onaylarsın, tek dokunuşla ya da planladığın saatte yayınlanır.',
    cta: 'Ücretsiz başla',
    ctaAlt: 'Nasıl çalışır?',
    visualAlt: "Pelora'da ıspanaklı börek fotoğrafı için hazırlanmış Instagram gönderisi",
    visualProduct: 'Ispanaklı börek',
    visualCaption: 'Sabah fırından yeni çıktı, ıspanağı bol. Çayını demle, gerisi bizden.',
    visualTags: '#börek #kahvaltı #mahallefırını',
    visualButton: 'Paylaş',
    visualReady: 'Metin hazır',
    platformsTitle: 'Paylaştığı yerler',
    benefitsTitle: 'Neden Pelora?',
    benefits: [
      {
        title: 'Metni Pelora yazar',
        text: 'Fotoğraftaki gerçek ayrıntıları okur, her platform için ayrı bir açıklama ve etiket önerir.',
      },
      {
        title: 'Tek yerden her platform',
        text: 'Her platforma kendi metnini yazar, fotoğrafına uygun çerçeveyi önerir ve bağlı hesaplarında buradan paylaşır.',
      },
      {
        title: 'Sen onaylamadan paylaşılmaz',
        text: 'Taslağı oku, dilediğin yerini değiştir; sonra hemen paylaş ya da takvime koy.',
      },
    ],
    howTitle: 'Üç adımda nasıl çalışır?',
    steps: [
      {
        title: 'Fotoğrafı yükle',
        text: 'Ürünün adını yaz, istersen kısa bir not ekle: malzemesi, rengi, fiyatı.',
      },
      { title: 'Platformları seç', text: 'Bağlı hesaplarından hangilerinde paylaşılacağını işaretle.' },
      {
        title: 'Oku ve paylaş',
        text: 'Açıklamaya göz at; tek dokunuşla paylaş ya da gününü ve saatini planla.',
      },
    ],
    examplesTitle: 'Örnek gönderiler',
    examplesSub: 'Abartıdan uzak, fotoğraftaki detaylara dayanan metinler.',
    exampleInput: 'Yüklenen ürün ve not',
    exampleOutput: "Pelora'nın yazdığı",
    promiseLabel: 'Onay ilkesi',
    promise: 'Onayın olmadan hiçbir şey paylaşılmaz.',
    promiseSub: 'Pelora taslağı yazar. Sen okur, paylaşır ya da planlarsın.',
    faqTitle: 'Sık sorulan sorular',
    guidesTitle: 'Sosyal medya rehberleri',
    finalTitle: 'İlk gönderin birkaç dakika uzakta',
    finalCta: 'Ücretsiz başla',
  },
  en: {
    h1: 'Turn a product photo into a ready-to-post social media post',
    sub: 'Pelora writes captions and hashtags from the photo for Instagram, TikTok, YouTube, X, Facebook and LinkedIn. Approve, then share or schedule.',
    cta: 'Start free',
    ctaAlt: 'How it works',
    visualAlt: 'An Instagram post for a spinach pastry photo, prepared in Pelora',
    visualProduct: 'Spinach pastry',
    visualCaption: 'Out of the oven this morning and full of spinach. You put the kettle on.',
    visualTags: '#pastry #breakfast #localbakery',
    visualButton: 'Share',
    visualReady: 'Caption ready',
    platformsTitle: 'Publishes to',
    benefitsTitle: 'Why Pelora?',
    benefits: [
      {
        title: 'Pelora writes the caption',
        text: 'It reads the real details in your photo and suggests a separate caption and hashtags for each platform.',
      },
      {
        title: 'Every platform, one place',
        text: 'Each platform gets its own text, your photo gets a frame that fits, and the post goes to your connected accounts from here.',
      },
      {
        title: 'Nothing posts without you',
        text: 'Read the draft, change what you like, then share it now or put it on the calendar.',
      },
    ],
    howTitle: 'How it works in 3 steps',
    steps: [
      {
        title: 'Upload a photo',
        text: 'Name the product and, if you like, add a short note: material, colour, price.',
      },
      { title: 'Pick platforms', text: 'Tick the connected accounts that the post should go to.' },
      { title: 'Review and share', text: 'Check the caption, then share in one tap or pick a day and time.' },
    ],
    examplesTitle: 'Sample posts',
    examplesSub: "Captions grounded in what's in the photo, no hype.",
    exampleInput: 'Uploaded product and note',
    exampleOutput: 'Written by Pelora',
    promiseLabel: 'Approval rule',
    promise: 'Nothing goes live without your approval.',
    promiseSub: 'Pelora writes the draft. You read it, then share or schedule.',
    faqTitle: 'Frequently asked questions',
    guidesTitle: 'Social media guides',
    finalTitle: 'Your first post is minutes away',
    finalCta: 'Start free',
  },
})

/**
 * Indexing with 'tr' happens on the type alone and reads nothing at run time. A key added to the
 * Turkish record enters this type by itself.
 */
export type LandingTexts = (typeof LANDING_TEXTS)['tr']
