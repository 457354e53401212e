export interface CaptionVoiceSample {
  id: string
  body: string
  /** Typed by a person, or learned from a caption that one changed and published. */
  source: 'manual' | 'published'
}

export interface CaptionVoiceSamples {
  samples: CaptionVoiceSample[]
  learn: boolean
  /** The local service alone says it: no provider writes for this shop, so a voice is followed only in part. */
  ownWriterOnly?: boolean
}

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

export const MIN_SAMPLE_LENGTH = 8
export const MAX_SAMPLE_LENGTH = 600
export const MIN_BRAND_NAME = 2
export const MAX_BRAND_TONE = 300
