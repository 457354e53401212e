type PostMetrics = Partial<Record<'likes' | 'comments' | 'saves' | 'shares' | 'reach', number | null>>

export interface RecentPost {
  /** A post's id; media that were not made here begin with `ig_`. */
  id: string
  mediaId: string
  caption?: string
  permalink?: string
  image?: string
  publishedAt?: string
  metrics?: PostMetrics
}

/** The account's recent Instagram posts with their figures. */
export interface ProfileInsights {
  /** `ok`; `reconnect` when the connection must be renewed; anything else when there is no business account. */
  status: string
  /** Newest first. */
  posts?: RecentPost[]
  instagramReach?: number
  /** In per cent; missing while nobody was reached. */
  instagramEngagementRate?: number
  audience?: { followers?: number; followerChange?: number }
  /** With every status. */
  peloraPublishedCount?: number
}
