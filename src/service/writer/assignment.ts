import type { Locale } from '#core/config/locale.ts'
import type { CaptionLength, CaptionTone } from '#posts/rewrite-options.ts'

export interface ShopFacts {
  name: string
  /** Empty when the post is not to name a place. */
  place: string
  /** The sector's id, as chosen at onboarding. */
  sector: string
  /** The names of what else it sells, the newest first. */
  products: string[]
  /** The captions of its last posts, the newest first: what these say the writer says again last. */
  lastCaptions?: string[]
  /** Subjects for hashtags, separated by commas. */
  topics: string
  /** Tags that stand under every post. */
  pinnedHashtags: string[]
}

/** What is left open follows what is usual on each platform. */
export interface Style {
  tone?: CaptionTone
  length?: CaptionLength
  usesEmoji?: boolean
}

/** How a text is to sound, as `voiceOf` has decided it. Writers follow it and weigh nothing against it. */
export interface ShopVoice extends Style {
  /** The tone as a provider is told it, where there are better words than its name. */
  toneInWords?: string
  /** Their manner is followed; what they say is never repeated. */
  samples?: string[]
}

/** All that a writer is told. What is not in here may not be claimed. */
export interface Assignment {
  locale: Locale
  product: string
  /** The shopkeeper's notes on the product, as typed. */
  notes: string
  shop: ShopFacts
  voice: ShopVoice
  /** When the post is to be read. */
  date: Date
  /** How often this has been written before; each time reads differently. */
  take: number
}
