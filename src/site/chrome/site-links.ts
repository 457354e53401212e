/*
 * Holds the family's home addresses and shared links, and turns a link written in Turkish into its
 * English form. `siteLinkIn` looks up the label and the address separately, so either can change
 * without the other.
 */
import type { Desk } from '#core/config/desk.ts'
import { MAKER_SITE_ORIGIN, originOf, PRODUCT_ORIGIN } from '#core/config/hosts.ts'
import type { Locale } from '#core/config/locale.ts'
import { LEGAL_IDS, legalIndexUrl, legalPageUrl } from '#locale/legal-urls.ts'
import { PRODUCT_PATH_PAIRS } from '#site/meta/paths.ts'
import { translateSiteLabel } from './site-labels.ts'

export type FamilyProductKey = Desk | 'sonvel'

/** Written in Turkish; `siteLinkIn` gives the English label and target. */
export interface SiteLink {
  /**
   * Looked up by its exact wording for English, so a changed label needs its row in
   * `site-labels.ts` changed too.
   */
  label: string
  /**
   * Must be spelled as in `ENGLISH_LINK_MAP` to get an English address; an added slash or query
   * would miss the row.
   */
  href: string
  /**
   * Set for a product: the header compares it with the current site and keeps browser translation
   * off the label.
   */
  key?: FamilyProductKey
}

/**
 * The names that `originOf` takes differ from some keys: `sonvel` is `ads` there.
 */
export const FAMILY_HOMES = {
  pelora: `${originOf('pelora')}/`,
  tarvik: `${originOf('tarvik')}/`,
  sonvel: `${originOf('ads')}/`,
  lodran: `${originOf('brand')}/`,
  mirsel: `${originOf('search')}/`,
}

export const FAMILY_LINKS: SiteLink[] = [
  { key: 'pelora', label: 'Pelora', href: FAMILY_HOMES.pelora },
  { key: 'tarvik', label: 'Ardena', href: FAMILY_HOMES.tarvik },
  { key: 'sonvel', label: 'Sonvel', href: FAMILY_HOMES.sonvel },
]

export const MOBILE_APP_LINK: SiteLink = { label: 'Mobil uygulama', href: `${MAKER_SITE_ORIGIN}/#mobil-apk` }

/** Pages of another site stand here with their whole address, those of the same site with their path. */
const ENGLISH_LINK_MAP: ReadonlyMap<string, string> = new Map([
  [legalIndexUrl('tr'), legalIndexUrl('en')],
  ...LEGAL_IDS.map((id) => [legalPageUrl(id, 'tr'), legalPageUrl(id, 'en')] as const),
  ...PRODUCT_PATH_PAIRS,
  [`${PRODUCT_ORIGIN}/rehber`, `${PRODUCT_ORIGIN}/en/guides`],
])

/**
 * Returns a new object, so shared constants such as `MOBILE_APP_LINK` stay untouched. For example,
 * `Özellikler` at `/ozellikler` becomes `Features` at `/features`.
 */
export function siteLinkIn(lang: Locale, link: SiteLink): SiteLink {
  const href = (lang === 'en' && ENGLISH_LINK_MAP.get(link.href)) || link.href
  return { ...link, href, label: translateSiteLabel(lang, link.label) }
}
