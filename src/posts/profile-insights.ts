export type PostMetrics = Partial<Record<'likes' | 'comments' | 'saves' | 'shares' | 'reach', number | null>>

export interface RecentPost {
  /** A post's id; media that were not made here begin with `ig_`. */
  id: string
  mediaId: string
  title?: string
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

export const firstLineOf = ({ caption }: RecentPost) => caption?.trim().split('\n')[0]?.trim() ?? ''

export const recentPostsOf = (insights: ProfileInsights | undefined) =>
  insights?.status === 'ok' ? (insights.posts ?? []) : []

export function engagementOf({ metrics }: Pick<RecentPost, 'metrics'>): number {
  return (metrics?.likes ?? 0) + (metrics?.comments ?? 0) + (metrics?.saves ?? 0) + (metrics?.shares ?? 0)
}
