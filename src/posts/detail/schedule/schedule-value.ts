// A schedule value is Turkey wall text, `YYYY-MM-DDTHH:MM`, whatever zone the device is in.
import { toDateTimeLocalValue, wallToInstant } from '#locale/dates.ts'
import { turkeyTime } from '#posts/best-hours/best-hours.ts'

const DEFAULT_TIME = '09:00'
const QUICK_PICK_LEAD_MS = 60_000

export const QUICK_PICKS = [
  { daysAhead: 0, hour: 18, minute: 0 },
  { daysAhead: 0, hour: 20, minute: 30 },
  { daysAhead: 1, hour: 10, minute: 0 },
  { daysAhead: 1, hour: 19, minute: 0 },
] as const

/** A time of today that has as good as passed becomes tomorrow's. */
export function quickPickValue(
  { daysAhead, hour, minute }: (typeof QUICK_PICKS)[number],
  now: number,
): string {
  const time = turkeyTime(now, daysAhead, hour, minute)
  const isTooClose = daysAhead === 0 && time <= now + QUICK_PICK_LEAD_MS
  return toDateTimeLocalValue(isTooClose ? turkeyTime(now, 1, hour, minute) : time)
}

export function splitScheduleValue(value: string): { date: string; time: string } {
  const [date = '', time = ''] = value.split('T')
  return { date, time: time.slice(0, 5) || DEFAULT_TIME }
}

/** Without a date there is nothing to change. */
export function changeScheduleValue(value: string, change: { date?: string; time?: string }): string {
  const { date, time } = { ...splitScheduleValue(value), ...change }
  return date ? `${date}T${time || DEFAULT_TIME}` : value
}

/** The instant to plan for; null for a time that has passed, or that is none. */
export function instantAhead(value: string, now: number): string | null {
  const instant = wallToInstant(value)
  return instant && Date.parse(instant) > now ? instant : null
}
