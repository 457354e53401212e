type PostMetrics = Partial<Record<'likes' | 'comments' | 'saves' | 'shares' | 'reach', number | null>>

/** The account's recent Instagram posts with their figures. */
export interface ProfileInsights {
  /** `ok`, or why there are no figures. */
  status: string
  posts?: {
    /** A post's id; media that were not made here begin with `ig_`. */
    id: string
    mediaId: string
    metrics?: PostMetrics
  }[]
}
