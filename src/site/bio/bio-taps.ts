import { PRODUCT_ORIGIN } from '#core/config/hosts.ts'
import type { Bilingual, Locale } from '#core/config/locale.ts'
import type { BioTapKind } from './bio-page.ts'

/** Each list has its largest count first. */
export interface BioClickStats {
  total: number
  byKind: { kind: BioTapKind; count: number }[]
  bySource: { source: string; count: number }[]
}

const SOURCES: Record<string, Bilingual> = {
  instagram: { tr: 'Instagram', en: 'Instagram' },
  facebook: { tr: 'Facebook', en: 'Facebook' },
  tiktok: { tr: 'TikTok', en: 'TikTok' },
  youtube: { tr: 'YouTube', en: 'YouTube' },
  x: { tr: 'X', en: 'X' },
  whatsapp: { tr: 'WhatsApp', en: 'WhatsApp' },
  google: { tr: 'Google', en: 'Google' },
  qr: { tr: 'QR kod', en: 'QR code' },
  direct: { tr: 'Doğrudan', en: 'Direct' },
}
/** The hosted server may know sources and kinds that this page does not. */
const OTHER: Bilingual = { tr: 'Diğer', en: 'Other' }

const TAP_KINDS: Record<BioTapKind, Bilingual> = {
  whatsapp: { tr: 'WhatsApp', en: 'WhatsApp' },
  phone: { tr: 'Arama', en: 'Call' },
  instagram: { tr: 'Instagram', en: 'Instagram' },
  maps: { tr: 'Yol tarifi', en: 'Directions' },
  card: { tr: 'Ürün', en: 'Product' },
}

export const BIO_LINK_SOURCES = Object.keys(SOURCES)

export const bioSourceLabel = (source: string, locale: Locale) => (SOURCES[source] ?? OTHER)[locale]

export const bioTapKindLabel = (kind: BioTapKind, locale: Locale) => (TAP_KINDS[kind] ?? OTHER)[locale]

/** "WhatsApp 12 · Ürün 7", and the same of the sources. */
export function tapLines({ byKind, bySource }: BioClickStats, locale: Locale) {
  return {
    kinds: byKind.map(({ kind, count }) => `${bioTapKindLabel(kind, locale)} ${count}`).join(' · '),
    sources: bySource.map(({ source, count }) => `${bioSourceLabel(source, locale)} ${count}`).join(' · '),
  }
}

/** With a source the link is tagged, and its visitors' taps are counted under that source. */
export function bioLinkFor(slug: string, source?: string): string {
  return `${PRODUCT_ORIGIN}/@${slug}${source ? `?utm_source=${encodeURIComponent(source)}` : ''}`
}
