/*
 * Maps the slugs in public paths to legal documents and on to their addresses. A slug first
 * becomes a key through LEGAL_DOC_ALIASES, and centralLegalUrl turns the key into a document id
 * and that into a URL: `iade` gives `refund`, which gives `iptal-iade`.
 */
import type { Locale } from '#core/config/locale.ts'
import { LEGAL_DOC_EN_SLUGS, type LegalDocId, legalPageUrl } from '#locale/legal-urls.ts'

/**
 * `satisfies` checks the ids against LegalDocId, while `as const` keeps the exact keys for
 * LegalDocKey.
 */
export const LEGAL_DOC_IDS = {
  privacy: 'gizlilik',
  terms: 'kullanim-kosullari',
  distance: 'mesafeli-satis',
  preinfo: 'on-bilgilendirme',
  refund: 'iptal-iade',
  kvkk: 'kvkk',
  consent: 'acik-riza',
  cookies: 'cerezler',
  deletion: 'veri-silme',
  seller: 'satici-bilgileri',
} as const satisfies Record<string, LegalDocId>

export type LegalDocKey = keyof typeof LEGAL_DOC_IDS

/** Every slug that old and current public paths use. Data deletion and the seller have paths of their own. */
export const LEGAL_DOC_ALIASES: Record<string, LegalDocKey> = {
  gizlilik: 'privacy',
  privacy: 'privacy',
  'kullanim-kosullari': 'terms',
  kosullar: 'terms',
  terms: 'terms',
  'mesafeli-satis': 'distance',
  'distance-sales': 'distance',
  'on-bilgilendirme': 'preinfo',
  'pre-information': 'preinfo',
  'iptal-iade': 'refund',
  iade: 'refund',
  cancellation: 'refund',
  kvkk: 'kvkk',
  'privacy-notice': 'kvkk',
  'acik-riza': 'consent',
  consent: 'consent',
  cerez: 'cookies',
  cerezler: 'cookies',
  cookies: 'cookies',
}

const SALES_DOC_IDS = ['mesafeli-satis', 'on-bilgilendirme', 'iptal-iade', 'kvkk', 'acik-riza'] as const

/** Only the sales documents have English paths under `/legal/`. */
export const SALES_DOC_EN_SLUGS: Record<string, string> = Object.fromEntries(
  SALES_DOC_IDS.map((id) => [id, LEGAL_DOC_EN_SLUGS[id]]),
)

/**
 * Slugs come from paths, so only own keys count: `constructor` would otherwise find what every
 * object inherits.
 */
export function legalDocKey(slug: string): LegalDocKey | undefined {
  return Object.hasOwn(LEGAL_DOC_ALIASES, slug) ? LEGAL_DOC_ALIASES[slug] : undefined
}

/**
 * The slug must be in both tables. One that is merely an alias gives undefined, and a new English
 * slug needs an alias too.
 */
export function salesDocKeyFromEnglishSlug(slug: string): LegalDocKey | undefined {
  return Object.values(SALES_DOC_EN_SLUGS).includes(slug) ? legalDocKey(slug) : undefined
}

export function centralLegalUrl(key: LegalDocKey, lang: Locale = 'tr'): string {
  return legalPageUrl(LEGAL_DOC_IDS[key], lang)
}
