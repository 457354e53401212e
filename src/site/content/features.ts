/*
 * Supplies the features pages with their question texts in Turkish and English, in two shapes. The
 * short FAQ pairs a question with one answer string, while the longer Ardena descriptions hold an
 * array of paragraphs for each question. Each language is an export of its own, so the page code
 * has to pick the matching one. Both array types accept any length, which means the compiler does
 * not notice an entry that was added in one language and forgotten in the other.
 */
import type { FaqItem, FeatureQuestion } from './faq-item.ts'

/**
 * Three entries, in the same order as the English list below. The first answer names the six
 * social platforms that LANDING_PLATFORMS also holds, so adding a platform touches both. The
 * second calls the text a draft that goes out only on approval, the same promise that the landing
 * page makes.
 */
export const FEATURES_FAQ_TR: FaqItem[] = [
  {
    q: 'Hangi platformlar destekleniyor?',
    a: 'Metin ve görsel Instagram, Facebook Sayfası, TikTok, YouTube, X ve LinkedIn için hazırlanır. Bağlı hesaplar bölümünden bağladığın hesaplarda doğrudan paylaşılır.',
  },
  {
    q: 'Metinleri yapay zekâ mı yazıyor?',
    a: 'Evet. Görsele ve ürünün adına bakarak her platform için ayrı bir Türkçe başlık, açıklama ve etiket önerir. Bu bir taslaktır; ancak sen onaylayınca yayınlanır.',
  },
  {
    q: 'Telefonda kullanabilir miyim?',
    a: 'Evet, telefonda ve bilgisayarda tarayıcıdan çalışır. Android uygulamasını, dosyası yayındaysa sitedeki indirme sayfasından kurabilirsin; Google Play sürümü daha sonra gelecek.',
  },
]

/**
 * Answers are adapted and not translated word for word: the Turkish one says that the suggested
 * captions are in Turkish, and this one leaves the language out. The phone answer keeps the
 * condition that a release must be published, as the download page can be without a file.
 */
export const FEATURES_FAQ_EN: FaqItem[] = [
  {
    q: 'Which platforms are supported?',
    a: 'Text and image are prepared for Instagram, Facebook Page, TikTok, YouTube, X and LinkedIn. Accounts you link under Connected accounts are posted to directly.',
  },
  {
    q: 'Does AI write the captions?',
    a: 'Yes. From the image and the product name it suggests a separate title, description and hashtags for each platform. That is a draft, published only once you approve it.',
  },
  {
    q: 'Can I use it on my phone?',
    a: "Yes, it runs in the browser on phones and computers. This site's download page offers the Android app whenever a release is published; a Google Play release will follow.",
  },
]

/**
 * An answer is an array so that it can run to more than one paragraph. Six of the seven entries
 * have a single paragraph; the one about online stores has two, the first on which systems connect
 * and the second on campaign texts and sold-out products. Even a lone paragraph needs its
 * brackets, since a bare string does not fit a list of paragraphs.
 */
export const SHOP_FEATURES_TR: FeatureQuestion[] = [
  {
    q: 'Bugün özeti neleri gösterir?',
    paragraphs: [
      'Dükkanı açınca seni bekleyenleri: tükenen ürünleri, onay bekleyen taslakları ve günün planlı gönderilerini. Siparişlere ve mesajlara aynı menüden geçersin.',
    ],
  },
  {
    q: 'Ürün fotoğrafından açıklama nasıl yazılır?',
    paragraphs: [
      'Fotoğrafı yükle, ürünün adını yaz. Ardena fotoğrafta gördüklerinden açıklama ve etiket taslağı hazırlar; sen okur, düzeltir ve onaylarsın.',
    ],
  },
  {
    q: 'Koleksiyonlar ne işe yarar?',
    paragraphs: [
      'Birbirine ait gönderileri ve beğendiğin stok fotoğrafları bir arada tutar. Yeni sezonu ya da bayram ürünlerini bir koleksiyonda topla, sonra aramadan bul.',
    ],
  },
  {
    q: 'Paylaşım takvimi nasıl çalışır?',
    paragraphs: [
      'Gönderiye gün ve saat seçersin, vakti gelince bağlı hesaplarında yayınlanır. Haftanı ve ayını takvimde görür, planı istediğin an değiştirirsin.',
    ],
  },
  {
    q: 'İnternet mağazama bağlanır mı?',
    paragraphs: [
      "Evet. Ürünlerini Shopify, WooCommerce, ikas ve Ticimax'e buradan yazarsın. Trendyol, Hepsiburada ve WooCommerce'taki ürünlerini içe aktarır, stok ve fiyatlarını güncellersin. IdeaSoft, T-Soft ve Ticimax'teki ürünler, sen istediğinde XML listesinden alınır.",
      'Yavaş satan bir ürün ya da günün havası için kampanya metnini bir dokunuşla hazırlar; sen onaylamadan yayınlanmaz. Tükenen ürünün planlı gönderisi kendiliğinden taslağa döner.',
    ],
  },
  {
    q: 'Esnaf topluluğu nedir?',
    paragraphs: [
      'Ardena kullanan dükkanların buluştuğu yerdir. Katılırsan diğer esnafı bulur, kendi dükkanını da listeye eklersin.',
    ],
  },
  {
    q: 'Bio sayfamda WhatsApp sipariş düğmesi var mı?',
    paragraphs: [
      "Evet. Müşterin bio sayfandan tek dokunuşla WhatsApp'tan sipariş verir. Sayfanın QR kodunu indirip tezgahına ya da vitrinine koyabilirsin.",
    ],
  },
]

/**
 * Mirrors the seven Turkish entries in order and in paragraph count, so the store answer has two
 * paragraphs here as well. Its second paragraph says that the scheduled post of a sold-out product
 * becomes a draft again; the workflow on the Ardena landing page tells the same rule as a pause.
 * Both wordings, in both languages, depend on that one behaviour.
 */
export const SHOP_FEATURES_EN: FeatureQuestion[] = [
  {
    q: 'What does the Today summary show?',
    paragraphs: [
      "What is waiting when you open the shop: sold-out products, drafts to approve and the day's scheduled posts. Orders and messages are in the same menu.",
    ],
  },
  {
    q: 'How does a product photo become a description?',
    paragraphs: [
      'Upload the photo and name the product. Ardena drafts a description and hashtags from what it sees; you read, edit and approve.',
    ],
  },
  {
    q: 'What are collections for?',
    paragraphs: [
      'They keep related posts and the stock photos you like together. Gather the new season or your holiday range in one collection, and find it there without searching.',
    ],
  },
  {
    q: 'How does the posting calendar work?',
    paragraphs: [
      'Give a post a day and a time, and it goes out to your connected accounts when it is due. You see your week and month at a glance and can change the plan whenever you like.',
    ],
  },
  {
    q: 'Does it connect to my online store?',
    paragraphs: [
      'Yes. You write products to Shopify, WooCommerce, ikas and Ticimax from here. From Trendyol, Hepsiburada and WooCommerce you import your products and update their stock and prices. Products from IdeaSoft, T-Soft and Ticimax are taken from their XML list when you ask for it.',
      'One tap drafts a campaign for a slow seller or for the weather; none is published without your approval. The scheduled post of a sold-out product turns back into a draft by itself.',
    ],
  },
  {
    q: 'What is the shopkeeper community?',
    paragraphs: [
      'It is where the shops that use Ardena meet. Join to find other shopkeepers and to put your own shop on the list.',
    ],
  },
  {
    q: 'Does my bio page have a WhatsApp order button?',
    paragraphs: [
      "Yes. Customers order on WhatsApp with one tap from your bio page. Download the page's QR code and put it on your counter or in your window.",
    ],
  },
]
