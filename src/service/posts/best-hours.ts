import { turkeyDay, turkeyHour, weekdayOf } from '#locale/dates.ts'
import {
  type BestHours,
  type BestTime,
  type BestTimesResult,
  likedTimesIn,
  turkeyTime,
} from '#posts/best-hours/best-hours.ts'
import { engagementOf } from '#posts/profile-insights.ts'
import { readShopSettings } from '#service/business/shop-profile.ts'
import { type CountedCopy, recentCopies } from '#service/planning/insights.ts'
import type { WorkspaceId } from '#service/store/owner.ts'

const GENERAL_HOURS = [19, 12, 21]

const SECTOR_HOURS = new Map([
  ['food', [12, 18, 9]],
  ['retail', [20, 13, 18]],
  ['craft', [21, 19, 13]],
])

/** More than the screens show, since the newest may have no figures yet. */
const READ_POSTS = 30
const ENOUGH_POSTS = 6
const BEST_TIMES = 5
const LEAD_MS = 30 * 60_000

/** By the mean of likes and comments. A time at which nobody reacted is no best time. */
function rankTimes(list: CountedCopy[]): Required<BestTime>[] {
  const byTime = Map.groupBy(list, ({ publishedAt }) => {
    const instant = Date.parse(publishedAt)
    return weekdayOf(turkeyDay(instant)) * 24 + turkeyHour(instant)
  })
  return [...byTime]
    .map(([time, alike]) => ({
      time: { weekday: Math.floor(time / 24), hour: time % 24 },
      mean:
        alike.reduce((sum, { figures }) => sum + (figures.likes ?? 0) + figures.comments, 0) / alike.length,
    }))
    .filter(({ mean }) => mean > 0)
    .sort((one, other) => other.mean - one.mean)
    .slice(0, BEST_TIMES)
    .map(({ time }) => time)
}

const hoursIn = (times: BestTime[]) => [...new Set(times.map(({ hour }) => hour))]

export function likedTimesOf(workspaceId: WorkspaceId): BestTimesResult {
  const recent = recentCopies(workspaceId, 'instagram', { limit: READ_POSTS })
  if (recent.status !== 'ok') return { status: recent.status === 'reconnect' ? 'error' : 'no-instagram' }
  if (recent.copies.length < ENOUGH_POSTS) return { status: 'few-posts' }
  const counted = recent.copies.filter(({ figures }) => engagementOf({ metrics: figures }) !== null)
  const slots = counted.length < ENOUGH_POSTS ? [] : rankTimes(counted)
  return {
    status: 'ok',
    best: { posts: counted.length, slots, hours: hoursIn(slots).map((hour) => ({ hour })) },
  }
}

/** When to post: the times that were liked, else the usual hours of the shop's sector. Best first. */
export function bestTimesOf(workspaceId: WorkspaceId): { times: BestTime[]; personal: boolean } {
  const liked = likedTimesIn(likedTimesOf(workspaceId))
  if (liked.length > 0) return { times: liked, personal: true }
  const hours = SECTOR_HOURS.get(readShopSettings(workspaceId).sector) ?? GENERAL_HOURS
  return { times: hours.map((hour) => ({ hour })), personal: false }
}

export function bestHoursOf(workspaceId: WorkspaceId): BestHours {
  const { times, personal } = bestTimesOf(workspaceId)
  return { hours: hoursIn(times), personal }
}

/** Gives the hours of a day, best first: those of its weekday, then the others. */
export function hoursByDay(workspaceId: WorkspaceId): (day: string) => number[] {
  const { times } = bestTimesOf(workspaceId)
  return (day) => hoursIn([...times.filter(({ weekday }) => weekday === weekdayOf(day)), ...times])
}

/** Gives the moments of a day, as ISO instants: at its hours, best first, as far as they lie well ahead. */
export function momentsOf(workspaceId: WorkspaceId, now: number): (day: string) => string[] {
  const hoursOn = hoursByDay(workspaceId)
  return (day) =>
    hoursOn(day)
      .map((hour) => turkeyTime(Date.parse(day), 0, hour))
      .filter((time) => time > now + LEAD_MS)
      .map((time) => new Date(time).toISOString())
}
