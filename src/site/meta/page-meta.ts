/*
 * Answers what a page's head says about it: description, breadcrumb, revision day and the rule for
 * robots. pageMeta is the central lookup, going from the fixed table to the guides and then the
 * tools. The description functions build on it: siteDescription chooses by desk,
 * shopDeskDescription tries its own texts first, and pageDescription ends in a default. robotsFor
 * stands apart and judges by the path alone.
 */
import type { Desk } from '#core/config/desk.ts'
import type { Locale } from '#core/config/locale.ts'
import { TOOLS_INDEX } from '#site/content/tools-index.ts'
import { guideOfPath, toolOfPath } from './catalog-pages.ts'
import { type FixedPath, pageTitle } from './page-titles.ts'
import { isHomePath, isIndexablePath, normalizePath } from './paths.ts'

/**
 * Put together by pageMeta at each call. The title comes from pageTitle, the rest from the fixed
 * table or from the guide or tool; breadcrumbTrail reads `crumb` and skips a page where it is
 * empty.
 */
export interface PageMeta {
  title: string
  description: string
  /** The page's own breadcrumb, and the alt text of its social card where it has one of its own. */
  crumb: string
  /** The day of the last revision, YYYY-MM-DD. */
  updated: string
}

/**
 * Shared by `/` and `/index`, which show the same page and must not drift apart.
 */
const HOME_DESCRIPTION_TR =
  'Dovrel Works Pelora: Instagram oto paylaşım ve çoklu platform. Fotoğraftan Türkçe açıklama, etiket ve takvim; onayın olmadan hiçbir gönderi yayınlanmaz.'
/**
 * Used twice: as the entry of `/en`, and by pageDescription when the home page is asked for in
 * English.
 */
const HOME_DESCRIPTION_EN =
  'Pelora by Dovrel Works turns a product photo into captions and hashtags for Instagram, TikTok, YouTube, X, Facebook and LinkedIn. Approve, share or schedule.'
/**
 * The last resort of pageDescription, for a path that is neither fixed nor a guide nor a tool.
 */
const DEFAULT_DESCRIPTION = 'Pelora. Dovrel Works paylaşım uygulaması.'

const SHOP_DESK_DESCRIPTION_TR =
  'Ardena ile dükkanının gününü tek ekrandan yönet: ürün fotoğrafından açıklama üret, paylaşım takvimini planla, stok otomasyonunu ve esnaf topluluğunu kullan.'
const SHOP_DESK_DESCRIPTION_EN =
  "Run your shop's day from one screen with Ardena: write captions from product photos, plan the posting calendar, use stock automation and the shopkeeper community."

/**
 * The Record type demands an entry for each FixedPath and refuses others, so a path added there
 * does not compile until it is described here. Titles are left out because pageTitle supplies
 * them. Paths that repeat a page, such as `/kullanim-kosullari` beside `/kosullar`, have entries
 * of their own. `updated` is written by hand and nothing here derives it from the text.
 */
const PAGE_META: Record<FixedPath, Omit<PageMeta, 'title'>> = {
  '/': {
    description: HOME_DESCRIPTION_TR,
    crumb: 'Ana sayfa',
    updated: '2026-11-10',
  },
  '/index': {
    description: HOME_DESCRIPTION_TR,
    crumb: 'Ana sayfa',
    updated: '2026-11-10',
  },
  '/en': {
    description: HOME_DESCRIPTION_EN,
    crumb: 'Home',
    updated: '2026-11-10',
  },
  '/ozellikler': {
    description:
      'Fotoğraftan Türkçe açıklama ve etiket, platforma göre ayrı metin, görsel ölçüleri, paylaşım takvimi. Instagram, Facebook, TikTok, YouTube, X ve LinkedIn için.',
    crumb: 'Özellikler',
    updated: '2026-11-10',
  },
  '/rehber': {
    description:
      'Küçük işletmeler ve içerik üreticileri için adım adım sosyal medya rehberleri: aynı anda paylaşım, içerik takvimi, hashtag, ürün açıklaması ve görsel ölçüleri.',
    crumb: 'Rehber',
    updated: '2026-10-07',
  },
  '/en/guides': {
    description:
      'Step-by-step Instagram guides for small shops and creators: auto-posting, post and story sizes, HEIC uploads, best posting times, captions and product photos.',
    crumb: 'Guides',
    updated: '2026-10-10',
  },
  '/araclar': {
    description:
      'Giriş gerektirmeyen ücretsiz araçlar: fotoğrafı Instagram ölçüsüne getiren boyut dönüştürücü ve 5 etiket sınırına uygun hashtag üretici. Tarayıcında çalışır.',
    crumb: TOOLS_INDEX.tr.crumb,
    updated: '2026-10-10',
  },
  '/en/tools': {
    description:
      'Free tools with no sign-up: an Instagram resizer that fits any photo to Instagram sizes and a hashtag generator for the 5-tag limit. Runs in your browser.',
    crumb: TOOLS_INDEX.en.crumb,
    updated: '2026-10-10',
  },
  '/indir': {
    description:
      "Pelora APK'yı ücretsiz indir: Instagram gönderi planlama ve sosyal medya paylaşım uygulaması. Resmi dosya, sürüm, boyut, SHA-256 ve adım adım kurulum.",
    crumb: 'APK indir',
    updated: '2026-10-11',
  },
  '/hakkimizda': {
    description:
      "Pelora, Dovrel Works'ün küçük dükkanlar ve içerik üreticileri için hazırladığı paylaşım uygulaması. Kimin için olduğunu ve nasıl çalıştığını gör.",
    crumb: 'Hakkımızda',
    updated: '2026-10-07',
  },
  '/iletisim': {
    description:
      'Pelora ve Dovrel Works resmi iletişim sayfası. Soru, öneri, teknik destek ve kurumsal taleplerini form üzerinden doğrudan ekibimize iletebilirsin.',
    crumb: 'İletişim',
    updated: '2026-10-25',
  },
  '/gizlilik': {
    description:
      'Pelora gizlilik politikası: işlenen veriler, kullanım amaçları, saklama süreleri, üçüncü taraf entegrasyonları ve KVKK kapsamındaki kullanıcı hakları.',
    crumb: 'Gizlilik',
    updated: '2026-10-07',
  },
  '/kullanim-kosullari': {
    description:
      "Pelora'yı kullanırken geçerli olan kurallar: hesabın, paylaştığın içeriklerden doğan sorumluluğun ve hizmetin kapsamı.",
    crumb: 'Koşullar',
    updated: '2026-10-07',
  },
  '/satici-bilgileri': {
    description:
      'Pelora dijital hizmetini sunan satıcının yasal bilgileri: unvan, adres, vergi ve iletişim bilgileri ile şikayet ve talepler için yazılı başvuru yolu.',
    crumb: 'Satıcı bilgileri',
    updated: '2026-10-07',
  },
  '/veri-silme': {
    description:
      'Pelora hesabını ve bağlı Instagram, Facebook, TikTok, YouTube, X, LinkedIn verilerini silme adımları. Talebi nasıl göndereceğini ve neyin silindiğini oku.',
    crumb: 'Veri silme',
    updated: '2026-10-07',
  },
  '/privacy': {
    description:
      'Pelora privacy policy: data collected, purposes of processing, retention periods, third-party platform integrations, and your statutory data rights.',
    crumb: 'Privacy',
    updated: '2026-10-07',
  },
  '/terms': {
    description:
      'The terms of service of Pelora: how you register an account and what you are responsible for when you connect social platforms and post to them.',
    crumb: 'Terms',
    updated: '2026-10-07',
  },
  '/data-deletion': {
    description:
      'How to delete your Pelora account and the data from connected Instagram, Facebook, TikTok, YouTube, X and LinkedIn accounts, and what gets removed.',
    crumb: 'Data deletion',
    updated: '2026-10-07',
  },
  '/cookies': {
    description:
      'How Pelora by Dovrel Works uses cookies: required sign-in cookies, theme and language preferences, analytics, and how to manage advertising cookies.',
    crumb: 'Cookies',
    updated: '2026-10-23',
  },
  '/about': {
    description:
      "Pelora is Dovrel Works's posting app for small shops and creators: it turns a product photo into captions you approve and publish. See who it is for.",
    crumb: 'About',
    updated: '2026-10-23',
  },
  '/contact': {
    description:
      'Contact the Pelora and Dovrel Works team: questions, feedback, technical support and business requests go straight to us through this form.',
    crumb: 'Contact',
    updated: '2026-10-25',
  },
  '/features': {
    description:
      'Captions and hashtags from a product photo, a separate text per platform, images sized for each network and a posting calendar for Instagram, TikTok and more.',
    crumb: 'Features',
    updated: '2026-11-10',
  },
  '/faq': {
    description:
      'Answers about Pelora: connecting Instagram, scheduling posts, deleting your account, cookies and privacy. Short and clear.',
    crumb: 'FAQ',
    updated: '2026-11-10',
  },
  '/seller-information': {
    description:
      'Legal details of the seller providing the Pelora digital service: trade name, address, tax and contact details, and how to send a written complaint or request.',
    crumb: 'Seller information',
    updated: '2026-10-23',
  },
  '/legal/distance-sales': {
    description:
      'The distance sales agreement of the Pelora digital service: seller details, service delivery, exceptions to the right of withdrawal and consumer rights.',
    crumb: 'Distance sales',
    updated: '2026-10-23',
  },
  '/legal/pre-information': {
    description:
      'The Pelora pre-information form: what to know before a purchase about the seller, the delivery of the service and your right of withdrawal.',
    crumb: 'Pre-information',
    updated: '2026-10-23',
  },
  '/legal/cancellation': {
    description:
      'When the Pelora digital service can be cancelled or refunded, and how to send us your request. Plain terms.',
    crumb: 'Cancellation and refunds',
    updated: '2026-10-23',
  },
  '/legal/privacy-notice': {
    description:
      "Pelora privacy notice under Turkey's data protection law (KVKK): which personal data is processed and why, retention periods, transfers and your rights.",
    crumb: 'Privacy notice (KVKK)',
    updated: '2026-10-23',
  },
  '/legal/consent': {
    description:
      'Pelora explicit consent statement: what your consent covers for optional processing, transfers abroad and notifications, and how to withdraw it.',
    crumb: 'Explicit consent',
    updated: '2026-10-23',
  },
  '/cerezler': {
    description:
      'Pelora ve Dovrel Works çerez kullanım politikası: zorunlu oturum çerezleri, tema tercihleri, analiz araçları ve reklam çerezi yönetim seçenekleri.',
    crumb: 'Çerezler',
    updated: '2026-10-07',
  },
  '/sss': {
    description:
      "Pelora hakkında sık sorulan sorular: Instagram'ı bağlama, gönderi planlama, hesap silme, çerezler ve gizlilik. Kısa ve net yanıtlar.",
    crumb: 'SSS',
    updated: '2026-11-10',
  },
  '/kosullar': {
    description:
      'Pelora ve Dovrel Works hizmet ve kullanım koşulları: hesap oluşturma ve sosyal medya platformlarında paylaşım yaparken üstlendiğin sorumluluklar.',
    crumb: 'Koşullar',
    updated: '2026-10-07',
  },
  '/yasal/mesafeli-satis': {
    description:
      'Pelora dijital hizmetinin mesafeli satış sözleşmesi: satıcı bilgileri, hizmetin ifası, cayma hakkının istisnaları ve tüketici olarak hakların.',
    crumb: 'Mesafeli satış',
    updated: '2026-10-07',
  },
  '/yasal/on-bilgilendirme': {
    description:
      'Pelora ön bilgilendirme formu: satın almadan önce satıcı, hizmetin ifası ve cayma hakkı konusunda bilmen gerekenler.',
    crumb: 'Ön bilgilendirme',
    updated: '2026-10-07',
  },
  '/yasal/iptal-iade': {
    description:
      'Pelora dijital hizmetinde iptal ve iadenin hangi koşullarda yapıldığı ve başvurunu nasıl ileteceğin.',
    crumb: 'İptal ve iade',
    updated: '2026-10-07',
  },
  '/yasal/kvkk': {
    description:
      'Pelora KVKK aydınlatma metni: hangi kişisel verilerin hangi amaçla işlendiği, saklama süreleri, aktarımlar ve KVKK kapsamındaki başvuru hakların.',
    crumb: 'KVKK',
    updated: '2026-10-07',
  },
  '/yasal/acik-riza': {
    description:
      'Pelora açık rıza metni: isteğe bağlı veri işleme, yurt dışı aktarım ve bildirimler için verdiğin onayın kapsamı ve onayı nasıl geri alabileceğin.',
    crumb: 'Açık rıza',
    updated: '2026-10-07',
  },
  '/yasal/cerez': {
    description:
      'Çerezler metni. Pelora dijital hizmeti için geçerli koşullar, haklar ve bilgiler. Sorular için iletişim formunu kullanabilirsin.',
    crumb: 'Çerezler',
    updated: '2026-10-07',
  },
}

/**
 * Holds only the pages that the shop desk describes in its own words; a path that is absent falls
 * back to the product's description. The keys are plain strings, unchecked against FixedPath, so a
 * misspelt one raises no error and is simply not found. They have to be in the form that
 * normalizePath returns.
 */
const SHOP_DESK_DESCRIPTIONS = new Map([
  ['/', SHOP_DESK_DESCRIPTION_TR],
  ['/en', SHOP_DESK_DESCRIPTION_EN],
  [
    '/ozellikler',
    'Ardena özellikleri: Bugün özeti, ürün fotoğrafından açıklama, koleksiyonlar, paylaşım takvimi, internet mağazanla bağlantı ve esnaf topluluğu.',
  ],
  [
    '/features',
    'Ardena features: the Today summary, descriptions from product photos, collections, a posting calendar, a link to your online store and a shopkeeper community.',
  ],
  [
    '/hakkimizda',
    "Ardena, Dovrel Works'ün esnaf ve dükkanlar için dükkan masasıdır: günün özeti, fotoğraftan ürün kartı, takvim ve Shopify, Trendyol, ikas gibi mağazalarla bağlantı.",
  ],
  [
    '/about',
    "Ardena is Dovrel Works's shop desk for small shops: the day's summary, product cards from photos, a calendar and links to stores such as Shopify and Trendyol.",
  ],
  [
    '/sss',
    'Ardena hakkında sık sorulan sorular: hangi mağazalara bağlanır, neler senin onayını bekler, telefonda nasıl kullanılır. Kısa ve net yanıtlar.',
  ],
  [
    '/faq',
    'Common questions about Ardena: which stores it connects to, what waits for your approval and how it works on a phone. Short, clear answers.',
  ],
  [
    '/iletisim',
    'Ardena ve Dovrel Works iletişim sayfası: dükkan masası ve mağaza bağlantılarıyla ilgili talebini formdan yaz, mesajın kayda alınır.',
  ],
  [
    '/contact',
    'Contact Ardena and Dovrel Works: send a written request about the shop desk or your store connections through this form. Your message is recorded.',
  ],
])

/**
 * Keyed by desk alone, so the text does not vary with the page's language. A new Desk does not
 * compile without its own text.
 */
export const NOT_FOUND_DESCRIPTIONS: Record<Desk, string> = {
  pelora:
    'Aradığın sayfa taşınmış ya da kaldırılmış olabilir. Pelora ana sayfasından, rehberden veya sık sorulan sorulardan devam edebilirsin.',
  tarvik:
    'Aradığın sayfa taşınmış ya da kaldırılmış olabilir. Ardena ana sayfasından, özelliklerden veya sık sorulan sorulardan devam edebilirsin.',
}

/** Search engines follow the links of these pages and keep the pages themselves out of their results. */
const FOLLOW_ONLY_PATHS = ['/satici-bilgileri', '/seller-information', '/login', '/demo']

/**
 * Only own keys count, so a name inherited from Object.prototype does not pass. The type predicate
 * lets pageMeta index PAGE_META without a cast.
 */
function isFixedPath(path: string): path is FixedPath {
  return Object.hasOwn(PAGE_META, path)
}

/**
 * Gives undefined for a path that none of the three sources knows. Callers rely on that:
 * breadcrumbTrail then returns no trail, and pageDescription its default text.
 */
export function pageMeta(path: string): PageMeta | undefined {
  const page = normalizePath(path)
  // Asked before it is known whether the page exists, so pageTitle also has to cope with unknown
  // paths; its answer is then dropped.
  const title = pageTitle(page)
  // The fixed table comes first, so its entry wins over a guide or tool at the same path, and the
  // catalogs are searched only for the remaining paths.
  if (isFixedPath(page)) return { title, ...PAGE_META[page] }

  // No language is passed, because guideOfPath takes it from the path: the description and crumb
  // come back in the language the path belongs to.
  const guide = guideOfPath(page)
  if (guide) return { title, description: guide.description, crumb: guide.title, updated: guide.updated }

  const tool = toolOfPath(page)
  // When no tool matches, `tool &&` passes the undefined on as the answer for an unknown page.
  return tool && { title, description: tool.description, crumb: tool.name, updated: tool.updated }
}

/**
 * `lang` matters for the home page only, which can be shown in English under a path that does not
 * say so. Other pages have a path per language: `/sss` keeps its Turkish description even with
 * `en`, and the English one belongs to `/faq`.
 */
export function pageDescription(path: string, lang: Locale = 'tr'): string {
  // Must come before the lookup, which knows nothing of `lang` and would give `/` its Turkish
  // text.
  if (lang === 'en' && isHomePath(path)) return HOME_DESCRIPTION_EN
  return pageMeta(path)?.description ?? DEFAULT_DESCRIPTION
}

/** Unlike titles, the product's descriptions are not reworded for the shop desk. */
export function shopDeskDescription(path: string, lang: Locale = 'tr'): string {
  // The map is asked before `lang` plays any part, so `/` stays Turkish even with `en`, in line
  // with the canonical address of the shop desk's home; the English text belongs to `/en`.
  // `/rehber` is not in the map and gets the product's description.
  return SHOP_DESK_DESCRIPTIONS.get(normalizePath(path)) ?? pageDescription(path, lang)
}

/**
 * The entry point for callers that serve both desks. Any desk but `tarvik` gets the product's
 * description.
 */
export function siteDescription(path: string, lang: Locale, desk: Desk): string {
  return desk === 'tarvik' ? shopDeskDescription(path, lang) : pageDescription(path, lang)
}

/**
 * Three outcomes are possible. `/login` gives `noindex,follow`, an indexable page may appear in
 * results with a large image preview, and whatever is left is neither indexed nor has its links
 * followed.
 */
export function robotsFor(path: string): string {
  // Has to run before the check below, whose two answers do not include `noindex,follow`. The path
  // is normalized first because the list holds exact strings.
  if (FOLLOW_ONLY_PATHS.includes(normalizePath(path))) return 'noindex,follow'
  return isIndexablePath(path) ? 'index,follow,max-image-preview:large' : 'noindex,nofollow'
}
