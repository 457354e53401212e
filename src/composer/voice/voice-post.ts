import type { TaggedCaption } from '#platforms/caption/hand-over.ts'

export const SPOKEN_TEXT_MAX = 2000
export const RECORDING_MAX_BYTES = 1_100_000

export interface VoicePostDraft extends TaggedCaption {
  /** Empty where the product was told of, but not surely named. */
  productName: string
  /** Empty when none was said. */
  price: string
  details: string
  /** The details are whole sentences, with the price in them. */
  isTold?: boolean
}

export interface VoiceRecording {
  mime: string
  /** As base64. */
  data: string
}
