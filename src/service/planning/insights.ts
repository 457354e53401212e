/*
 * Turns an account's copied posts into the numbers of a profile report. The connection is judged
 * first, and a status other than 'ok' goes straight into the answer, without posts or audience.
 * Otherwise the one list of copies, already joined with its figures, feeds both the sums and the
 * list of posts, while the follower counts are read for the same account. A figure that has not
 * come stays undefined throughout, so that it is not mistaken for a zero.
 */
import { hasExpired } from '#connections/expiry.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { DAY_MS } from '#locale/dates.ts'
import { engagementOf, type ProfileInsights, type RecentPost } from '#posts/profile-insights.ts'
import { findConnection } from '#service/connections/connections.ts'
import { countPosts, listPosts } from '#service/posts/posts.ts'
import { type AudienceAccount, type Figures, followersOn, withFigures } from '#service/sandbox/audience.ts'
import { copies, type Copy, copyUrl } from '#service/sandbox/copies.ts'
import type { WorkspaceId } from '#service/store/owner.ts'

export type CountedCopy = Copy & { figures: Figures }

type RecentCopies =
  | { status: 'ok'; account: AudienceAccount; copies: CountedCopy[] }
  | { status: 'reconnect' | 'unavailable' }

/**
 * Holds only for a caller that passes no range at all. A range such as { from: '2027-01-01' }
 * replaces the default whole and then sets no limit.
 */
const RECENT_COPIES = 12
const FOLLOWER_DAYS = 28

/** What the connected account holds, newest first and without Stories. An earlier account's copies do not count. */
export function recentCopies(
  workspaceId: WorkspaceId,
  platform: PlatformId = 'instagram',
  range: { limit?: number; from?: string; upTo?: string } = { limit: RECENT_COPIES },
): RecentCopies {
  const account = findConnection(workspaceId, platform)
  // The order matters: an Instagram account that is not professional is 'unavailable' even when
  // its connection has expired too, as connecting it again would not be enough.
  if (!account?.oauth || (platform === 'instagram' && !account.professional)) return { status: 'unavailable' }
  if (hasExpired(account)) return { status: 'reconnect' }
  const where = { platform, handle: account.handle, isStory: [false, null] }
  return {
    status: 'ok',
    account,
    copies: withFigures(workspaceId, copies.list(workspaceId, { where, ...range })),
  }
}

export const copyPictureUrl = (copy: Copy) =>
  copy.pictureId === undefined ? '' : `${copyUrl(copy.id)}/picture`

/** Undefined while none of the figures has come. */
export function sumOf(figures: (number | null | undefined)[]): number | undefined {
  // Drops null and undefined but keeps 0: [0, null] sums to 0, while [null] has no sum.
  const known = figures.filter((figure) => figure != null)
  return known.length > 0 ? known.reduce((sum, figure) => sum + figure, 0) : undefined
}

/** The rate is engagement over reach, in per cent, of the copies that have both. */
export function totalsOf(list: CountedCopy[]): { reach?: number; engagement?: number; rate?: number } {
  const figures = list.map((copy) => ({
    reach: copy.figures.reach,
    engagement: engagementOf({ metrics: copy.figures }),
  }))
  // Both sides of the rate must come from the same copies. With one copy of reach 100 and
  // engagement 5, and another of reach 300 without engagement, the reach is 400 but the rate is 5
  // / 100, so 5 per cent.
  const rated = figures.filter(({ reach, engagement }) => reach !== undefined && engagement !== null)
  // The zeros stand in when no copy has both figures; the check of reached below then leaves the
  // rate out instead of dividing by zero.
  const [reached = 0, engaged = 0] = [
    sumOf(rated.map(({ reach }) => reach)),
    sumOf(rated.map(({ engagement }) => engagement)),
  ]
  return {
    reach: sumOf(figures.map(({ reach }) => reach)),
    engagement: sumOf(figures.map(({ engagement }) => engagement)),
    rate: reached > 0 ? (engaged / reached) * 100 : undefined,
  }
}

/** The change is that of 28 days, and missing for an account that has been counted for less. */
export function audienceOf(workspaceId: WorkspaceId, account: AudienceAccount, now: number) {
  const followers = followersOn(workspaceId, account, now)
  const before = followersOn(workspaceId, account, now - FOLLOWER_DAYS * DAY_MS)
  // Compared with undefined, so a count of 0 still gives a change: from 0 to 40 followers is 40.
  const followerChange = followers === undefined || before === undefined ? undefined : followers - before
  return { followers, followerChange }
}

function asRecentPosts(workspaceId: WorkspaceId, list: CountedCopy[]): RecentPost[] {
  // Leads from the id a post got where it was published back to the post here. A copy without such
  // a post gets an id of its own with the prefix ig_.
  const postIds = new Map(
    listPosts(workspaceId).flatMap(({ id, publishRefs }) =>
      publishRefs.map((ref) => [ref.remoteId, id] as const),
    ),
  )
  return list.map((copy) => ({
    id: postIds.get(copy.id) ?? `ig_${copy.id}`,
    mediaId: copy.id,
    title: copy.title,
    caption: copy.text,
    permalink: copyUrl(copy.id),
    image: copyPictureUrl(copy),
    publishedAt: copy.publishedAt,
    metrics: copy.figures,
  }))
}

export function profileInsightsOf(workspaceId: WorkspaceId, now = Date.now()): ProfileInsights {
  const recent = recentCopies(workspaceId)
  // Counted before the status is looked at, because the answer carries it with or without a usable
  // account.
  const peloraPublishedCount = countPosts(workspaceId).published
  if (recent.status !== 'ok') return { status: recent.status, peloraPublishedCount }
  const { reach, rate } = totalsOf(recent.copies)
  return {
    status: 'ok',
    posts: asRecentPosts(workspaceId, recent.copies),
    instagramReach: reach,
    instagramEngagementRate: rate,
    audience: audienceOf(workspaceId, recent.account, now),
    peloraPublishedCount,
  }
}
