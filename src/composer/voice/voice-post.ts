import type { TaggedCaption } from '#platforms/caption/hand-over.ts'

export const SPOKEN_TEXT_MAX = 2000
export const RECORDING_MAX_BYTES = 1_100_000

export interface VoicePostDraft extends TaggedCaption {
  /** Empty where the product was told of, but not surely named. */
  productName: string
  /** Empty when none was said, or where `details` tell it. */
  price: string
  details: string
}

export interface VoiceRecording {
  mime: string
  /** As base64. */
  data: string
}
