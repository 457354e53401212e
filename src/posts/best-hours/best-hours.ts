import type { Locale } from '#core/config/locale.ts'
import {
  DAY_MS,
  formatHour,
  MINUTE_MS,
  toDateTimeLocalValue,
  TURKEY_OFFSET_MS,
  WEEKDAYS,
} from '#locale/dates.ts'

export interface BestHours {
  /** Whole hours in Turkey, best first. May be empty. */
  hours: number[]
  /** From the account's own posts; otherwise a suggestion for its sector. */
  personal: boolean
}

/** An hour in Turkey, on one weekday (0 for Monday) or on any. */
export interface BestTime {
  weekday?: number
  hour: number
}

/** The times at which the account's own posts were liked. */
export interface BestTimesResult {
  status: 'no-instagram' | 'few-posts' | 'error' | 'ok'
  best?: {
    /** How many recent posts it rests on. */
    posts: number
    /** Best first, as are the hours. */
    slots: Required<BestTime>[]
    hours: BestTime[]
  }
}

/** At which nobody means to post, however well a single post did then. */
export const isNight = (hour: number) => hour >= 23 || hour < 6

export function likedTimesIn({ status, best }: BestTimesResult): BestTime[] {
  if (status !== 'ok' || !best) return []
  const times = best.slots.length > 0 ? best.slots : best.hours
  return times.filter(({ hour }) => !isNight(hour))
}

export function bestTimeLabel({ weekday, hour }: BestTime, locale: Locale): string {
  const time = formatHour(hour)
  return weekday === undefined ? time : `${WEEKDAYS[locale][weekday]} ${time}`
}

const LEAD_MS = 30 * MINUTE_MS

/** The instant of a time of day in Turkey, some days after the one on which `now` falls there. */
export function turkeyTime(now: number, daysAhead: number, hour: number, minute = 0): number {
  const midnight = (Math.floor((now + TURKEY_OFFSET_MS) / DAY_MS) + daysAhead) * DAY_MS - TURKEY_OFFSET_MS
  return midnight + (hour * 60 + minute) * MINUTE_MS
}

function turkeyWeekday(instant: number): number {
  return (new Date(instant + TURKEY_OFFSET_MS).getUTCDay() + 6) % 7
}

/** The next time that this hour comes on this weekday (any day for none), more than half an hour from now. */
export function nextSlotAt(weekday: number | null, hour: number, now: number): Date {
  const slot = Array.from({ length: 8 }, (_, day) => turkeyTime(now, day, hour)).find(
    (time) => time > now + LEAD_MS && (weekday === null || turkeyWeekday(time) === weekday),
  )
  return new Date(slot ?? now + DAY_MS)
}

/** The first of these hours, today or tomorrow, that is at least half an hour away, as wall text. */
export function nextPostingSlot(hours: readonly number[], now: number): string | undefined {
  const ascending = hours
    .filter((hour) => Number.isInteger(hour) && hour >= 0 && hour <= 23)
    .toSorted((one, other) => one - other)
  const slot = [0, 1]
    .flatMap((day) => ascending.map((hour) => turkeyTime(now, day, hour)))
    .find((time) => time >= now + LEAD_MS)
  return slot === undefined ? undefined : toDateTimeLocalValue(slot)
}
