import { LEGAL_SITE_ORIGIN } from '#core/config/hosts.ts'
import type { Locale } from '#core/config/locale.ts'

/** The documents of the maker's legal site by their Turkish id, with their English slugs. */
export const LEGAL_SLUG_EN = {
  gizlilik: 'privacy',
  'kullanim-kosullari': 'terms',
  cerezler: 'cookies',
  kvkk: 'privacy-notice',
  'acik-riza': 'consent',
  'mesafeli-satis': 'distance-sales',
  'on-bilgilendirme': 'pre-information',
  'iptal-iade': 'cancellation',
  abonelik: 'subscription',
  'veri-silme': 'data-deletion',
  'satici-bilgileri': 'seller-information',
} as const

export { LEGAL_SLUG_EN as LEGAL_DOC_EN_SLUGS }

export type LegalDocId = keyof typeof LEGAL_SLUG_EN

export interface LegalDocRef {
  id: LegalDocId
  lang: Locale
}

export const LEGAL_IDS = Object.keys(LEGAL_SLUG_EN) as LegalDocId[]

/** The list of all documents. */
export function legalIndexUrl(lang: Locale): string {
  return LEGAL_SITE_ORIGIN + (lang === 'en' ? '/en/legal' : '/yasal')
}

export function legalPageUrl(id: LegalDocId, lang: Locale): string {
  return `${legalIndexUrl(lang)}/${lang === 'en' ? LEGAL_SLUG_EN[id] : id}`
}

export function legalJsonUrl(id: LegalDocId, lang: Locale): string {
  return `${legalPageUrl(id, 'tr')}${lang === 'en' ? '.en' : ''}.json`
}

/** The page with a way back to where the reader was. */
export function legalFullPageUrl(id: LegalDocId, lang: Locale, returnTo: string): string {
  return `${legalPageUrl(id, lang)}?donus=${encodeURIComponent(returnTo)}`
}
