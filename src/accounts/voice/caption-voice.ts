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

export const MIN_SAMPLE_LENGTH = 8
export const MAX_SAMPLE_LENGTH = 600
