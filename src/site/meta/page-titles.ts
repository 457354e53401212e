// The one part of a page's metadata that the browser needs too: the tab's title follows each navigation.
import { type Desk, DESK_NAMES } from '#core/config/desk.ts'
import type { Bilingual, Locale } from '#core/config/locale.ts'
import { GUIDE_SLUGS, guidePath, TOOL_SLUGS, toolPath } from '#guides/catalog/slugs.ts'
import { GUIDE_TITLES, TOOL_TITLES } from '#guides/catalog/titles.ts'
import { SHOP_DESK_HOME_TITLE } from '#site/content/shop-desk-home-title.ts'
import { TOOLS_INDEX } from '#site/content/tools-index.ts'
import { isGuideOrToolPath, isHomePath, normalizePath } from './paths.ts'

const HOME_TITLE_TR = 'Pelora – Dovrel Works | Instagram Oto Paylaşım'
/**
 * Used twice: as the entry for '/en', and by pageTitle when '/' or '/index' is asked for in
 * English, since the table holds only the Turkish title for those two.
 */
const HOME_TITLE_EN = 'Pelora – Dovrel Works | Social Posts from a Product Photo'

/**
 * Keys must be in the form normalizePath returns, without query, fragment or trailing slash, or no
 * lookup will find them. The object has no type annotation on purpose of FixedPath: an annotation
 * such as Record<string, string> would widen that union of literal paths to plain string.
 */
const FIXED_TITLES = {
  '/': HOME_TITLE_TR,
  '/index': HOME_TITLE_TR,
  '/en': HOME_TITLE_EN,
  '/ozellikler': 'Pelora Özellikleri: Tek Yerden Sosyal Medya Paylaşımı',
  '/rehber': 'Sosyal Medya Rehberi: Paylaşım, Etiket, Takvim | Pelora',
  '/en/guides': 'Social Media Guides for Small Businesses | Pelora',
  '/araclar': TOOLS_INDEX.tr.title,
  '/en/tools': TOOLS_INDEX.en.title,
  '/indir': 'Pelora APK İndir: Ücretsiz Android Uygulama | Dovrel Works',
  '/hakkimizda': 'Hakkımızda | Pelora — Dovrel Works',
  '/iletisim': 'İletişim | Pelora — Dovrel Works',
  '/gizlilik': 'Gizlilik Politikası | Pelora',
  '/kullanim-kosullari': 'Kullanım Koşulları | Pelora',
  '/satici-bilgileri': 'Satıcı Bilgileri | Pelora',
  '/veri-silme': 'Veri Silme Talebi | Pelora',
  '/privacy': 'Privacy Policy | Pelora',
  '/terms': 'Terms of Use | Pelora',
  '/data-deletion': 'Data Deletion | Pelora',
  '/cookies': 'Cookie Policy | Pelora',
  '/about': 'About Pelora | Dovrel Works',
  '/contact': 'Contact | Pelora by Dovrel Works',
  '/features': 'Pelora Features: Social Media Posting from One Place',
  '/faq': 'Frequently Asked Questions (FAQ) | Pelora by Dovrel Works',
  '/seller-information': 'Seller Information | Pelora',
  '/legal/distance-sales': 'Distance Sales Agreement | Pelora',
  '/legal/pre-information': 'Pre-Information Form | Pelora',
  '/legal/cancellation': 'Cancellation and Refund Policy | Pelora',
  '/legal/privacy-notice': 'KVKK Privacy Notice | Pelora',
  '/legal/consent': 'Explicit Consent Statement | Pelora',
  '/cerezler': 'Çerez Politikası | Pelora — Dovrel Works',
  '/sss': 'Sık Sorulan Sorular (SSS) | Pelora — Dovrel Works',
  '/kosullar': 'Hizmet Koşulları | Pelora — Dovrel Works',
  '/yasal/mesafeli-satis': 'Mesafeli Satış Sözleşmesi | Pelora',
  '/yasal/on-bilgilendirme': 'Ön Bilgilendirme Formu | Pelora',
  '/yasal/iptal-iade': 'İptal ve İade Koşulları | Pelora',
  '/yasal/kvkk': 'KVKK Aydınlatma Metni | Pelora',
  '/yasal/acik-riza': 'Açık Rıza Metni | Pelora',
  '/yasal/cerez': 'Çerez Politikası | Pelora',
}

/** The public pages that come from no catalog. */
export type FixedPath = keyof typeof FIXED_TITLES

/**
 * The declared tuple type matters: without it the array would be inferred as string[], which the
 * Map constructor does not accept as an entry.
 */
function catalogTitle(path: string, { metaTitle }: { metaTitle: string }): [string, string] {
  return [path, `${metaTitle} | Pelora`]
}

/**
 * Joins the fixed pages and both catalogs into one lookup by path. A guide without an English slug
 * adds its Turkish entry alone, while a tool adds one entry for each language. Guide titles are
 * keyed by the slug of their own language, tool titles by id and then language. If two sources
 * gave the same path, the later one would win silently.
 */
const TITLES = new Map([
  ...Object.entries(FIXED_TITLES),
  ...GUIDE_SLUGS.flatMap(([tr, en]) => [
    catalogTitle(guidePath(tr, 'tr'), GUIDE_TITLES[tr]),
    ...(en ? [catalogTitle(guidePath(en, 'en'), GUIDE_TITLES[en])] : []),
  ]),
  ...TOOL_SLUGS.flatMap(({ id, tr, en }) => [
    catalogTitle(toolPath(tr, 'tr'), TOOL_TITLES[id].tr),
    catalogTitle(toolPath(en, 'en'), TOOL_TITLES[id].en),
  ]),
])

/** The screens that only their reader sees. A path that ends with a slash stands for all below it. */
const SCREENS: Record<string, Bilingual> = {
  '/account': { tr: 'Hesap', en: 'Account' },
  '/admin': { tr: 'Yönetim', en: 'Staff' },
  '/analiz': { tr: 'Analiz', en: 'Insights' },
  '/auth/': { tr: 'Girişi onayla', en: 'Approve sign-in' },
  '/bio': { tr: 'Bio sayfası', en: 'Bio page' },
  '/bugun': { tr: 'Bugün', en: 'Today' },
  '/buyume': { tr: 'Büyüme', en: 'Growth' },
  '/calendar': { tr: 'Takvim', en: 'Calendar' },
  '/chat': { tr: 'Asistan', en: 'Assistant' },
  '/connect': { tr: 'Bağlı hesaplar', en: 'Connected accounts' },
  '/create': { tr: 'Yeni gönderi', en: 'New post' },
  '/davet/': { tr: 'Davet', en: 'Invitation' },
  '/demo': { tr: 'Demo', en: 'Demo' },
  '/ekip': { tr: 'Ekip ve onay', en: 'Team and approval' },
  '/ekip/katil': { tr: 'Ekibe katıl', en: 'Join the team' },
  '/giydirme': { tr: 'Giydirme', en: 'Try-on' },
  '/hesap-devri': { tr: 'Hesabın yeniden senin', en: 'Your account is yours again' },
  '/kampanyalar': { tr: 'Kampanyalar', en: 'Campaigns' },
  '/koleksiyonlar': { tr: 'Koleksiyonlar', en: 'Collections' },
  '/kurulum': { tr: 'Kurulum rehberi', en: 'Setup guide' },
  '/mesajlar': { tr: 'Mesajlar', en: 'Messages' },
  '/musteriler': { tr: 'Müşteriler', en: 'Customers' },
  '/onboarding': { tr: 'Kurulum', en: 'Setup' },
  '/otomasyon': { tr: 'Otomasyon', en: 'Automation' },
  '/otoyanit': { tr: 'Otomatik yanıtlar', en: 'Auto replies' },
  '/oturum-sifirla': { tr: 'Oturumu sıfırla', en: 'Reset the session' },
  '/posts': { tr: 'Gönderiler', en: 'Posts' },
  '/posts/': { tr: 'Gönderi', en: 'Post' },
  '/profil': { tr: 'Profil', en: 'Profile' },
  '/sablonlar': { tr: 'Şablonlar', en: 'Templates' },
  '/settings': { tr: 'Ayarlar', en: 'Settings' },
  '/siparisler': { tr: 'Siparişler', en: 'Orders' },
  '/topluluk': { tr: 'Topluluk', en: 'Community' },
  '/urunler': { tr: 'Ürünler', en: 'Products' },
  '/x': { tr: "X'te paylaş", en: 'Post on X' },
}

/**
 * Gives undefined for a path that is no screen, which siteTitle relies on to go on to the public
 * titles. Unlike those, a screen's title follows the reader's language, because one address serves
 * both.
 */
export function screenTitle(path: string, lang: Locale, desk: Desk): string | undefined {
  const page = normalizePath(path)
  if (page === '/login') return `${lang === 'en' ? 'Sign in' : 'Giriş'} | ${DESK_NAMES[desk]} — Dovrel Works`
  // The exact path is tried first, so '/posts' gives 'Posts' and '/ekip/katil' its own name.
  // Otherwise the last segment is cut off and the slash kept: '/posts/42' becomes '/posts/' and
  // gives 'Post'. An unknown path of one segment, such as '/abc', is cut to '/', so a '/' key in
  // SCREENS would claim all of those.
  const name = SCREENS[page] ?? SCREENS[page.replace(/[^/]+$/, '')]
  return name && `${name[lang]} · ${DESK_NAMES[desk]}`
}

/**
 * Titles that differ from the product's in more than the name; shopDeskTitle derives the others by
 * replacing the name. '/indir' has to be listed although its title is the product's own, because
 * the replacement would otherwise change the name in it.
 */
const SHOP_DESK_TITLES = new Map([
  ['/', SHOP_DESK_HOME_TITLE.tr],
  ['/index', SHOP_DESK_HOME_TITLE.tr],
  ['/en', SHOP_DESK_HOME_TITLE.en],
  ['/ozellikler', 'Ardena Özellikleri: Dükkan Günü ve Ürün Paylaşımı'],
  ['/features', 'Ardena Features: Shop Day and Product Posts'],
  // The app is the product's on both sites.
  ['/indir', FIXED_TITLES['/indir']],
])

/**
 * The language counts for the home page alone; for other paths the address decides, so '/privacy'
 * has its English title even with 'tr'. An unknown path gets the bare product name, not an error.
 */
export function pageTitle(path: string, lang: Locale = 'tr'): string {
  // Must come before the lookup, which would find the Turkish title for '/' and '/index'.
  if (lang === 'en' && isHomePath(path)) return HOME_TITLE_EN
  return TITLES.get(normalizePath(path)) ?? DESK_NAMES.pelora
}

export function shopDeskTitle(path: string, lang: Locale = 'tr'): string {
  const title = pageTitle(path, lang)
  // Guides and tools belong to the product on both sites, so their titles keep its name and must
  // leave before the replacement below.
  if (isGuideOrToolPath(path)) return title
  // The word boundaries keep a longer word that merely contains the name intact. The g flag is
  // required: replaceAll throws a TypeError for a regular expression without it.
  return SHOP_DESK_TITLES.get(normalizePath(path)) ?? title.replaceAll(/\bPelora\b/g, DESK_NAMES.tarvik)
}

/**
 * The entry point for a title on either desk. Screens are asked first, because the public lookups
 * never come back empty: '/calendar' would end up with just a desk name.
 */
export function siteTitle(path: string, lang: Locale, desk: Desk): string {
  const screen = screenTitle(path, lang, desk)
  if (screen) return screen
  return desk === 'tarvik' ? shopDeskTitle(path, lang) : pageTitle(path, lang)
}

/**
 * Has to be chosen by the caller, since siteTitle answers an unknown path with a general title and
 * gives no sign that nothing was found.
 */
export function notFoundTitle(lang: Locale, desk: Desk): string {
  return `${lang === 'en' ? 'Page not found' : 'Sayfa bulunamadı'} (404) | ${DESK_NAMES[desk]}`
}
