import { turkeyHour } from '#locale/dates.ts'
import { type BestHours, turkeyTime } from '#posts/best-hours/best-hours.ts'
import { readShopSettings } from '#service/business/shop-profile.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { listPosts } from './posts.ts'

const GENERAL_HOURS = [19, 12, 21]

const SECTOR_HOURS = new Map([
  ['food', [12, 18, 9]],
  ['retail', [20, 13, 18]],
  ['craft', [21, 19, 13]],
])

const ENOUGH_POSTS = 5
const PERSONAL_HOURS = 5
const LEAD_MS = 30 * 60_000

/** The hours at which most of the shop's posts went out; of two equal ones, the one that was used last. */
export function bestHoursOf(workspaceId: WorkspaceId): BestHours {
  const used = listPosts(workspaceId, { status: ['published', 'published_without_location'] })
    .flatMap(({ publishedAt }) => (publishedAt ? Date.parse(publishedAt) : []))
    .sort((one, other) => other - one)
  if (used.length < ENOUGH_POSTS) {
    return { hours: SECTOR_HOURS.get(readShopSettings(workspaceId).sector) ?? GENERAL_HOURS, personal: false }
  }
  const byUse = [...Map.groupBy(used, turkeyHour)].sort(([, one], [, other]) => other.length - one.length)
  return { hours: byUse.slice(0, PERSONAL_HOURS).map(([hour]) => hour), personal: true }
}

/** Gives the moments of a day, as ISO instants: at the shop's hours, best first, as far as they lie well ahead. */
export function momentsOf(workspaceId: WorkspaceId, now: number): (day: string) => string[] {
  const { hours } = bestHoursOf(workspaceId)
  return (day) =>
    hours
      .map((hour) => turkeyTime(Date.parse(day), 0, hour))
      .filter((time) => time > now + LEAD_MS)
      .map((time) => new Date(time).toISOString())
}
