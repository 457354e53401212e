import { isRecord } from '#core/config/is-record.ts'
import type { Bilingual, Locale } from '#core/config/locale.ts'

/** What the staff can set of the look. Empty, or null for the radius, means not set. */
export interface SiteTokens {
  accent: string
  radius: number | null
  spacing: string
  logo: string
}

/** The texts and tokens that the staff edit on the staff site. */
export interface SiteTexts {
  version: number
  tr: Record<string, string>
  en: Record<string, string>
  tokens: SiteTokens
}

export const DEFAULT_SITE_TEXTS: SiteTexts = {
  version: 0,
  tr: {},
  en: {},
  tokens: { accent: '', radius: null, spacing: '', logo: '' },
}

const asRecord = (value: unknown) => (isRecord(value) ? value : {})
const asText = (value: unknown) => (typeof value === 'string' ? value : '')
const asNumber = (value: unknown) => (typeof value === 'number' && Number.isFinite(value) ? value : null)

function textsOf(value: unknown): Record<string, string> {
  const entries = Object.entries(asRecord(value))
  return Object.fromEntries(
    entries.filter((entry): entry is [string, string] => typeof entry[1] === 'string'),
  )
}

/** A whole record from one that was sent or stored: what is missing or of the wrong kind counts as not set. */
export function completeSiteTexts(record: Record<string, unknown>): SiteTexts {
  const tokens = asRecord(record.tokens)
  return {
    version: asNumber(record.version) ?? 0,
    tr: textsOf(record.tr),
    en: textsOf(record.en),
    tokens: {
      accent: asText(tokens.accent),
      radius: asNumber(tokens.radius),
      spacing: asText(tokens.spacing),
      logo: asText(tokens.logo),
    },
  }
}

export function siteTextOr(texts: SiteTexts, locale: Locale, key: string, fallback: string): string {
  const stored = asText(texts[locale][key])
  return stored.trim() ? stored : fallback
}

/** The staff's override of an entry, else the entry itself. The other language is never asked. */
export function translator<Key extends string>(
  words: Bilingual<Record<Key, string>>,
  texts: SiteTexts,
  locale: Locale,
): (key: Key) => string {
  return (key) => siteTextOr(texts, locale, `msg.${key}`, words[locale][key])
}
