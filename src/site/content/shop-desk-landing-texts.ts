/*
 * Assembles the texts of the Ardena landing page in both languages, together with the list of
 * services it says it works with. Most of the wording is written in place, but the title and the
 * FAQ come from small modules of their own and are placed into the record of the matching
 * language. A component that reads one language's record therefore has everything for the page,
 * FAQ included. Statements about approval, stock and automation recur in several sections and in
 * the imported FAQ, so they have to be changed as a set.
 */
import { defineTexts } from '#core/config/locale.ts'
import { SHOP_DESK_HOME_TITLE } from './shop-desk-home-title.ts'
import { SHOP_HOME_FAQ_EN, SHOP_HOME_FAQ_TR } from './shop-home-faq.ts'

/**
 * Order carries meaning here: first the six social networks, in the same order as
 * LANDING_PLATFORMS, then six store systems, then XML. The last is a file format and not a
 * service; it covers shops whose products arrive as a product list, such as IdeaSoft and T-Soft in
 * the FAQ. Names are the same in both languages, so the list stays outside the text table.
 */
export const SHOP_DESK_PLATFORMS = [
  'Instagram',
  'Facebook',
  'TikTok',
  'YouTube',
  'X',
  'LinkedIn',
  'Shopify',
  'WooCommerce',
  'Trendyol',
  'Hepsiburada',
  'ikas',
  'Ticimax',
  'XML',
]

/**
 * Title and faqs are picked by language by hand, the .tr title with the _TR list and the .en title
 * with the _EN list. Both FAQ lists have the same type, so a swapped pair would compile and show
 * the wrong language. Workflow steps carry their number inside the text, '1.' to '4.', so moving
 * one means renumbering, and an ordered list around them would show each number twice. English
 * strings use the curly apostrophe, which can stand in single quotes; Turkish ones with a straight
 * apostrophe need double quotes.
 */
export const SHOP_DESK_LANDING_TEXTS = defineTexts({
  tr: {
    title: SHOP_DESK_HOME_TITLE.tr,
    kicker: 'Ardena',
    h1: 'Dükkanının bugününü tek yerde gör',
    sub: 'Ardena küçük işletmenin gününü toplar. Bugünün gönderileri, ürünlerin, takvimin, otomasyonun ve esnaf topluluğu tek hesapta durur.',
    cta: 'Giriş yap',
    start: 'Ücretsiz başla',
    note: 'Giriş, Pelora ile aynı Dovrel Works hesabıdır.',
    worksWith: 'Bağlandığı yerler',
    pointsTitle: 'Ardena ne yapar?',
    points: [
      { title: 'Bugün', text: 'Günün gönderilerini ve dükkanın durumunu bir bakışta görürsün.' },
      {
        title: 'Ürün paylaş',
        text: 'Açıklama fotoğraftan yazılır. Onaylarsın; hemen paylaşılır ya da takvime girer.',
      },
      {
        title: 'Koleksiyon ve takvim',
        text: 'Ürün gönderilerini grupla, hangi gün neyi göstereceğini planla.',
      },
      { title: 'Otomasyon', text: 'Dükkanın tekrarlayan işleri sen tezgahtayken de yürür.' },
      {
        title: 'Esnaf topluluğu',
        text: 'Ardena kullanan diğer dükkanları bul, kendi dükkanını listeye ekle.',
      },
      { title: 'Asistan', text: 'Ürün, stok, sipariş ve otomasyon sorularını yanıtlar.' },
    ],
    workflowTitle: 'Ardena ile dükkan günü nasıl ilerler?',
    workflowIntro:
      'Sabah kepengi açmaktan akşam siparişleri kapatmaya kadar bir sürü küçük iş birikir. Ardena bunları dağınık notlardan ve sekmelerden alır, tek masaya koyar.',
    workflowSteps: [
      {
        step: '1. Sabah Özeti ve Bugün Ekranı',
        detail:
          'Günün planlı gönderileri, onay bekleyen taslaklar ve stok uyarıları karşındadır; müşteri mesajları hemen yanındaki ekranda bekler. Neyi öne çıkaracağını sen seçersin.',
      },
      {
        step: '2. Ürün Fotoğrafından İçerik',
        detail:
          'Yeni gelen ürünün fotoğrafını yükle. Yapay zekâ Instagram, Facebook Sayfası ve diğer bağlı hesapların için başlık, açıklama ve etiket hazırlar.',
      },
      {
        step: '3. Koleksiyonlar ve Haftalık Takvim',
        detail:
          'Ürün gönderilerini sezona, vitrine ya da kampanyaya göre koleksiyonlara ayır. Onayladığın gönderileri haftanın günlerine yerleştir.',
      },
      {
        step: '4. Onaylı Otomasyon ve Esnaf Dayanışması',
        detail:
          'Tükenen ürünün planlı gönderisi kendiliğinden durur. Yavaş satan ürün ya da günün havası için kampanya metni bir dokunuşla hazırlanır; sen onaylamadan yayınlanmaz. Toplulukta diğer esnafı bulursun.',
      },
    ],
    integrationTitle: 'E-ticaret, stok takibi ve müşteri iletişimi tek masada',
    integrationText1:
      "Ürünlerini Shopify, WooCommerce, ikas ve Ticimax'e buradan yaz. Trendyol, Hepsiburada ve WooCommerce'taki ürünlerini içe aktar, stok ve fiyatlarını buradan güncelle. Başka bir sitedeyse XML ürün listesini al.",
    integrationText2:
      'Sosyal hesaplarına gelen yorumlar, ürün soruları ve mesajlar tek gelen kutusunda toplanır. Yapay zekâ, ürünlerinin güncel stok ve fiyat bilgisiyle yanıt taslağı önerir.',
    statement: 'Onayın olmadan hiçbir şey yayınlanmaz.',
    statementSub: 'Otomasyon taslak hazırlar, son sözü sen söylersin.',
    faqTitle: 'Ardena hakkında sık sorulan sorular',
    faqs: SHOP_HOME_FAQ_TR,
    ctaTitle: 'Dükkanının gününü bugün topla',
    ctaSub: 'Pelora ve Sonvel ile aynı Dovrel Works hesabını kullanırsın.',
    family: 'Dovrel Works ailesinden',
  },
  en: {
    title: SHOP_DESK_HOME_TITLE.en,
    kicker: 'Ardena',
    h1: 'See your shop’s day in one place',
    sub: 'Ardena gathers a small business’s day. Today’s posts, your products, the calendar, automation and the shop circle stay on one account.',
    cta: 'Sign in',
    start: 'Start free',
    note: 'Sign-in is the same Dovrel Works account as Pelora.',
    worksWith: 'Works with',
    pointsTitle: 'What Ardena does',
    points: [
      { title: 'Today', text: 'The day’s posts and the state of your shop, at a glance.' },
      {
        title: 'Share a product',
        text: 'The caption is written from the photo. You approve; it goes out now or onto the calendar.',
      },
      {
        title: 'Collections and calendar',
        text: 'Group your product posts and plan what to show on which day.',
      },
      { title: 'Automation', text: 'The shop’s repeating jobs keep running while you serve customers.' },
      { title: 'Shop circle', text: 'Find the other shops on Ardena, and put your own on the list.' },
      {
        title: 'Assistant',
        text: 'Answers questions about products, stock, orders and automation.',
      },
    ],
    workflowTitle: 'How a shop day flows with Ardena',
    workflowIntro:
      'Between opening up in the morning and closing the orders at night, small tasks pile up. Ardena takes them off scattered notes and tabs and puts them on one desk.',
    workflowSteps: [
      {
        step: '1. Morning Summary & Today View',
        detail:
          'The day’s scheduled posts, drafts waiting for approval and stock alerts are in front of you, with customer messages on the next screen. You pick what to feature.',
      },
      {
        step: '2. Instant Captions from Product Photos',
        detail:
          'Upload a photo of what has just come in. AI prepares a title, caption and hashtags for Instagram, your Facebook Page and your other connected accounts.',
      },
      {
        step: '3. Collections & Weekly Calendar',
        detail:
          'Sort product posts into collections by season, window theme or campaign. Place the posts you approved on the days of the week.',
      },
      {
        step: '4. Approved Automation & Shop Circle',
        detail:
          'The scheduled post of a sold-out product pauses by itself. One tap drafts a campaign for a slow seller or for today’s weather, and none goes out until you approve it. In the circle you find other shopkeepers.',
      },
    ],
    integrationTitle: 'E-commerce, stock tracking, and customer inbox on one desk',
    integrationText1:
      'Write products to Shopify, WooCommerce, ikas and Ticimax from here. Import those you sell on Trendyol, Hepsiburada and WooCommerce, and update their stock and prices. From any other shop, take in the XML product list.',
    integrationText2:
      'Comments, product questions and messages from your social accounts arrive in one inbox. AI suggests reply drafts from your products’ current stock and prices.',
    statement: 'Nothing goes live without your approval.',
    statementSub: 'Automation prepares drafts. You have the final say.',
    faqTitle: 'Frequently asked questions about Ardena',
    faqs: SHOP_HOME_FAQ_EN,
    ctaTitle: 'Bring your shop’s day together today',
    ctaSub: 'You use the same Dovrel Works account as for Pelora and Sonvel.',
    family: 'Part of Dovrel Works',
  },
})
