/*
 * Computes one Turkish calendar month's figures for a workspace when asked, and stores nothing
 * itself. monthlyReportOf loads the published posts, groups them by the first day of their month
 * and picks the wanted group. byReach turns that group into a sorted list, which feeds both the
 * total reach and the top posts, while ranked orders the platforms and weekdays. readMonthlyReport
 * adds whether the caller's own report mail is on.
 */
import { addDays, firstOfMonth, turkeyDay, weekdayOf } from '#locale/dates.ts'
import type { MonthlyReport } from '#planning/analytics/monthly-report.ts'
import { livePlatforms, type Post } from '#posts/post.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { tapsBetween } from '#service/bio/taps.ts'
import { readReportMail } from '#service/notifications/report-mail.ts'
import { recentCopies } from '#service/planning/insights.ts'
import { countPosts, listPosts } from '#service/posts/posts.ts'
import type { WorkspaceId } from '#service/store/owner.ts'

const TOP_POSTS = 3

/**
 * Without publishedAt the creation time decides. The day is Turkish, so 22:30 UTC on 31 May
 * already counts for June.
 */
const dayOf = (post: Post) => turkeyDay(Date.parse(post.publishedAt ?? post.createdAt))

/** The commonest first; of equally common ones, the smallest. */
function ranked<Value extends string | number>(values: Value[]): { value: Value; count: number }[] {
  // The tie-break makes the result independent of input order: b, a, c, b gives b 2, a 1, c 1.
  return [...Map.groupBy(values, (value) => value)]
    .map(([value, same]) => ({ value, count: same.length }))
    .sort((a, b) => b.count - a.count || (a.value < b.value ? -1 : 1))
}

/** The posts that reached somebody on Instagram, best first. */
function byReach(workspaceId: WorkspaceId, posts: Post[]): MonthlyReport['topPosts'] {
  const instagram = recentCopies(workspaceId, 'instagram', {})
  if (instagram.status !== 'ok') return []
  // Reach is looked up by remote id, so a post's copies elsewhere add 0, and several Instagram
  // copies of one post add up.
  const reachOf = new Map(instagram.copies.map(({ id, figures }) => [id, figures.reach]))
  return posts
    .map(({ id, productName, publishRefs }) => ({
      id,
      title: productName ?? '',
      reach: publishRefs.reduce((sum, { remoteId }) => sum + (reachOf.get(remoteId) ?? 0), 0),
    }))
    .filter(({ reach }) => reach > 0)
    .sort((a, b) => b.reach - a.reach)
}

/** Of the Turkish month in progress, or of the last full one. */
export function monthlyReportOf(workspaceId: WorkspaceId, current: boolean, now = Date.now()): MonthlyReport {
  const first = firstOfMonth(turkeyDay(now), current ? 0 : -1)
  // No month is asked for here, because the previous month's count comes from the same grouping.
  const published = listPosts(workspaceId, { status: ['published', 'published_without_location'] })
  const byMonth = Map.groupBy(published, (post) => firstOfMonth(dayOf(post)))
  const posts = byMonth.get(first) ?? []
  const reached = byReach(workspaceId, posts)
  // The tap range ends the day before the next month starts: for 1 February, 1 March less one day.
  // The Set counts a post once per platform, so the platform counts can add up to more than the
  // posts. The scheduled count is not tied to the month.
  return {
    month: first.slice(0, 7),
    published: posts.length,
    previousPublished: byMonth.get(firstOfMonth(first, -1))?.length ?? 0,
    scheduled: countPosts(workspaceId).scheduled,
    bioClicks: tapsBetween(workspaceId, first, addDays(firstOfMonth(first, 1), -1)),
    byPlatform: ranked(posts.flatMap((post) => [...new Set(livePlatforms(post))])).map(
      ({ value, count }) => ({ platform: value, count }),
    ),
    totalReach: reached.reduce((sum, { reach }) => sum + reach, 0),
    bestDay: ranked(posts.map((post) => weekdayOf(dayOf(post))))[0]?.value ?? null,
    topPosts: reached.slice(0, TOP_POSTS),
  }
}

export function readMonthlyReport({ workspaceId, userId }: Actor, current: boolean) {
  return { report: monthlyReportOf(workspaceId, current), mail: readReportMail(userId).on }
}
