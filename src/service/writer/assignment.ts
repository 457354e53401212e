import type { Locale } from '#core/config/locale.ts'
import type { CaptionLength, CaptionTone } from '#posts/rewrite-options.ts'

export interface ShopFacts {
  name: string
  /** Empty when the post is not to name a place. */
  place: string
  /** The sector's id, as chosen at onboarding. */
  sector: string
  /** Subjects for hashtags, separated by commas. */
  topics: string
  /** Tags that stand under every post. */
  pinnedHashtags: string[]
}

/** How a shop likes to sound. What is asked for one post goes before it. */
export interface ShopVoice {
  /** The brand's tone, in the shopkeeper's words. */
  description: string
  /** Their manner is followed; what they say is never repeated. */
  samples: string[]
  /** As much of both as the own writer can follow. */
  tone?: CaptionTone
  length?: CaptionLength
  usesEmoji?: boolean
}

/** All that a writer is told. What is not in here may not be claimed. */
export interface Assignment {
  locale: Locale
  product: string
  /** The shopkeeper's notes on the product, as typed. */
  notes: string
  shop: ShopFacts
  voice?: ShopVoice
  /** When the post is to be read, for the season. */
  date: Date
  /** Left open, each platform gets what is usual there. */
  tone?: CaptionTone
  length?: CaptionLength
  /** How often this has been written before; each time reads differently. */
  take: number
}
