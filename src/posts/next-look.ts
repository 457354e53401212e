import { readTime } from '#locale/dates.ts'
import type { Post } from './post.ts'

const SOONEST_LOOK_MS = 5000
const LATEST_LOOK_MS = 10 * 60_000

/**
 * A planned post goes out without the page, which therefore reads again when its minute has come, and ever
 * more rarely while it stays overdue. False when nothing is planned.
 */
export function nextLookIn(posts: readonly Post[], now: number): number | false {
  const distances = posts.flatMap(({ status, scheduledAt }) => {
    const due = status === 'scheduled' && readTime(scheduledAt)
    return due ? Math.abs(due.getTime() - now) : []
  })
  return distances.length > 0 && Math.max(SOONEST_LOOK_MS, Math.min(LATEST_LOOK_MS, ...distances))
}
