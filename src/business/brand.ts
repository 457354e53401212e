import { cutText } from '#locale/letters.ts'

/** A name under which the shop posts, with a tone of its own. */
export interface BrandProfile {
  id: string
  name: string
  tone: string
}

export interface BrandProfileList {
  profiles: BrandProfile[]
  active?: { id: string }
}

/** The business itself: it has the profile's name and no tone, and cannot be deleted. */
export const DEFAULT_BRAND_ID = 'default'

export const MIN_BRAND_NAME = 2
export const MAX_BRAND_TONE = 300

/** As much of a tone as tells two brands apart. */
const TONE_SHOWN = 40

/** Several brands may have one name: there the tone tells which it is. */
export function brandLabel({ id, name, tone }: BrandProfile, all: BrandProfile[]): string {
  const hasNamesake = all.some((other) => other.id !== id && other.name === name)
  const shownTone = tone.length > TONE_SHOWN ? `${cutText(tone, TONE_SHOWN).trim()}…` : tone
  return hasNamesake && tone ? `${name} · ${shownTone}` : name || 'Adsız'
}
