/*
 * Finds the times at which a shop's recent Instagram copies drew the most reactions. `bestTimesOf`
 * passes the same copies to `rank` twice, once by weekday and hour and once by hour alone, with
 * both read in Turkish time.
 */
import { turkeyDay, turkeyHour, weekdayOf } from '#locale/dates.ts'
import type { BestTimesResult } from '#planning/best-times/best-times.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { type CountedCopy, recentCopies } from './insights.ts'

const ENOUGH_POSTS = 6
const BEST_TIMES = 5

const hourOf = ({ publishedAt }: CountedCopy) => ({ hour: turkeyHour(Date.parse(publishedAt)) })
const slotOf = (copy: CountedCopy) => ({
  weekday: weekdayOf(turkeyDay(Date.parse(copy.publishedAt))),
  ...hourOf(copy),
})

/** By the mean of likes and comments. A time at which nobody reacted is no best time. */
function rank<Time>(list: CountedCopy[], timeOf: (copy: CountedCopy) => Time): Time[] {
  // Grouped by JSON text because a `Map` compares object keys by identity, so equal times would
  // each form a group of their own. Sums of 30 and 10 at one time give a mean of 20, ahead of a
  // single post with 15.
  return [...Map.groupBy(list, (copy) => JSON.stringify(timeOf(copy))).values()]
    .map((alike) => ({
      time: timeOf(alike[0]!),
      mean: alike.reduce((sum, { figures }) => sum + figures.likes + figures.comments, 0) / alike.length,
    }))
    .filter(({ mean }) => mean > 0)
    .sort((one, other) => other.mean - one.mean)
    .slice(0, BEST_TIMES)
    .map(({ time }) => time)
}

export function bestTimesOf(workspaceId: WorkspaceId): BestTimesResult {
  const recent = recentCopies(workspaceId)
  if (recent.status !== 'ok') return { status: recent.status === 'reconnect' ? 'error' : 'no-instagram' }
  const { copies } = recent
  if (copies.length < ENOUGH_POSTS) return { status: 'few-posts' }
  return {
    status: 'ok',
    best: { posts: copies.length, slots: rank(copies, slotOf), hours: rank(copies, hourOf) },
  }
}
