/*
 * Holds the link lists for the public footers. Guide and tool links are computed from the
 * catalogue once, when the module loads; the rest are written out. The family and product columns
 * are in Turkish and are translated when FamilyFooter renders them, while the English lists are
 * shown as they stand.
 */
import { MAKER_SITE_ORIGIN, PRODUCT_ORIGIN } from '#core/config/hosts.ts'
import type { Locale } from '#core/config/locale.ts'
import { POPULAR_TITLES, TOOL_NAMES } from '#guides/catalog/popular.ts'
import { guidePath, isGuideSlug, TOOL_SLUGS, toolPath } from '#guides/catalog/slugs.ts'
import { type LegalDocId, legalIndexUrl, legalPageUrl } from '#locale/legal-urls.ts'
import { FAMILY_HOMES, FAMILY_LINKS, MOBILE_APP_LINK, type SiteLink } from '#site/chrome/site-links.ts'

export interface FooterColumn {
  title: string
  links: SiteLink[]
  /** More room than one column: for `many` short links, or for `long` ones. */
  room?: 'many' | 'long'
}

/**
 * The English list uses this path as it is, on the product's own site. The family columns also
 * appear on other sites, so they put the product's origin before it.
 */
const LICENSES_PATH = '/licenses/third-party.html'

/**
 * The id is the same for both languages; lang alone selects which version the address leads to.
 */
function legal(label: string, id: LegalDocId, lang: Locale = 'tr'): SiteLink {
  return { label, href: legalPageUrl(id, lang) }
}

/**
 * Guides come first, in the order of POPULAR_TITLES, then the tools in the order of TOOL_SLUGS.
 */
function popularLinks(lang: Locale): SiteLink[] {
  // POPULAR_TITLES holds the slugs of both languages together, so each list keeps only those that
  // are guides in its own.
  const guides = Object.entries(POPULAR_TITLES).filter(([slug]) => isGuideSlug(slug, lang))
  return [
    ...guides.map(([slug, label]) => ({ label, href: guidePath(slug, lang) })),
    ...TOOL_SLUGS.map((tool) => ({ label: TOOL_NAMES[tool.id][lang], href: toolPath(tool[lang], lang) })),
  ]
}

export const POPULAR_LINKS_TR = popularLinks('tr')
export const POPULAR_LINKS_EN = popularLinks('en')

/**
 * The titles are passed to translateSiteLabel and also serve as React keys. A changed title
 * therefore needs its translation checked, and it must stay unique among the columns shown
 * together.
 */
export const FAMILY_FOOTER_COLUMNS: FooterColumn[] = [
  {
    title: 'Ürünler',
    links: [
      ...FAMILY_LINKS,
      { label: 'Lodran', href: FAMILY_HOMES.lodran },
      { label: 'Mirsel', href: FAMILY_HOMES.mirsel },
    ],
  },
  {
    title: 'Kaynaklar',
    links: [
      { label: 'Rehber', href: `${PRODUCT_ORIGIN}/rehber` },
      { label: 'Ücretsiz Araçlar', href: `${MAKER_SITE_ORIGIN}/#araclar` },
      { label: 'SSS', href: '/sss' },
      MOBILE_APP_LINK,
    ],
  },
  {
    title: 'Şirket',
    links: [
      { label: 'Hakkımızda', href: '/hakkimizda' },
      { label: 'İletişim', href: '/iletisim' },
      legal('Satıcı bilgileri', 'satici-bilgileri'),
    ],
  },
  {
    title: 'Yasal',
    room: 'many',
    links: [
      legal('Gizlilik', 'gizlilik'),
      legal('Koşullar', 'kullanim-kosullari'),
      legal('Çerezler', 'cerezler'),
      legal('KVKK aydınlatma metni', 'kvkk'),
      legal('Açık rıza', 'acik-riza'),
      legal('Ön bilgilendirme formu', 'on-bilgilendirme'),
      legal('Mesafeli satış sözleşmesi', 'mesafeli-satis'),
      legal('Cayma, iptal ve iade', 'iptal-iade'),
      legal('Abonelik ve yenileme', 'abonelik'),
      legal('Veri silme', 'veri-silme'),
      { label: 'Tüm yasal metinler', href: legalIndexUrl('tr') },
      { label: 'Açık kaynak lisansları', href: PRODUCT_ORIGIN + LICENSES_PATH },
    ],
  },
]

/**
 * Added after the family columns, except on the shop desk. The data deletion link also stands in
 * the legal column; keys are compared only within one list, so the two don't clash.
 */
export const PRODUCT_COLUMNS: FooterColumn[] = [
  {
    title: 'Pelora',
    links: [{ label: 'Özellikler', href: '/ozellikler' }, legal('Veri silme', 'veri-silme')],
  },
  { title: 'Popüler', room: 'long', links: POPULAR_LINKS_TR },
]

/**
 * These go straight to FooterLinks with no translation step, so each label and address must
 * already be the English one.
 */
export const PRODUCT_LINKS_EN: SiteLink[] = [
  { label: 'Features', href: '/features' },
  { label: 'Guides', href: '/en/guides' },
  { label: 'Free tools', href: '/en/tools' },
  { label: 'About', href: '/about' },
  { label: 'FAQ', href: '/faq' },
  { label: 'Contact', href: '/contact' },
  legal('Seller information', 'satici-bilgileri', 'en'),
  legal('Privacy', 'gizlilik', 'en'),
  legal('Terms', 'kullanim-kosullari', 'en'),
  legal('Cookies', 'cerezler', 'en'),
  legal('Data deletion', 'veri-silme', 'en'),
  { label: 'All legal documents', href: legalIndexUrl('en') },
  { label: 'Open-source licenses', href: LICENSES_PATH },
]
