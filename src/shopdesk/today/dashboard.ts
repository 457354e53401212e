import { safeHref } from '#core/config/safe-href.ts'
import { readTime, turkeyDay } from '#locale/dates.ts'
import { isPublished, type Post } from '#posts/post.ts'
import type { StockAlerts } from '#shopdesk/products/product-card.ts'
import type { BoardPost, UnsentPost, WaitingPost } from './today-board.ts'

/** Ardena's day. */
export interface DashboardSummary {
  posts: Post[]
  stats: { published?: number; scheduled?: number }
  profile: { businessName: string }
  stockAlerts?: StockAlerts
  /** Of the first products that sold out. Only the local service says this and what follows. */
  soldOutPhotos?: string[]
  approvals?: WaitingPost[]
  approved?: BoardPost[]
  sentBack?: BoardPost[]
  unsent?: UnsentPost[]
}

const RECENT_POSTS = 6

export function isOnDay(time: string | null | undefined, day: string): boolean {
  const instant = readTime(time)
  return instant !== null && turkeyDay(instant) === day
}

/** When it went out or is planned to. The time of a draft is only a wish, and counts nowhere. */
export function outTime({ status, publishedAt, scheduledAt }: Post): string {
  if (isPublished(status)) return publishedAt ?? ''
  return status === 'scheduled' ? (scheduledAt ?? '') : ''
}

export function todayPosts(posts: Post[], now: number): Post[] {
  const day = turkeyDay(now)
  return posts.filter((post) => isOnDay(outTime(post), day))
}

/** Today's posts, and the first few of the others. */
export function splitPosts(posts: Post[], now: number): { today: Post[]; recent: Post[] } {
  const today = todayPosts(posts, now)
  return { today, recent: posts.filter((post) => !today.includes(post)).slice(0, RECENT_POSTS) }
}

export function instagramPermalink({ publishRefs }: Pick<Post, 'publishRefs'>): string {
  const links = publishRefs.filter((ref) => ref.platform === 'instagram').map((ref) => safeHref(ref.url))
  return links.find(Boolean) ?? ''
}
