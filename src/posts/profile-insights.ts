import { firstLine } from '#locale/letters.ts'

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

export const firstLineOf = ({ caption }: RecentPost) => firstLine(caption ?? '')

export const recentPostsOf = (insights: ProfileInsights | undefined) =>
  insights?.status === 'ok' ? (insights.posts ?? []) : []

/** Null until its figures have come. Comments are known at once, so they alone do not make a post comparable. */
export function engagementOf({ metrics = {} }: Pick<RecentPost, 'metrics'>): number | null {
  const { likes, comments, saves, shares } = metrics
  if ((likes ?? saves ?? shares ?? null) === null) return null
  return (likes ?? 0) + (comments ?? 0) + (saves ?? 0) + (shares ?? 0)
}
