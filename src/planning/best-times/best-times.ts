import type { Locale } from '#core/config/locale.ts'
import { formatHour, WEEKDAYS } from '#locale/dates.ts'

/** An hour in Turkey, on one weekday (0 for Monday) or on any. */
export interface BestTime {
  weekday?: number
  hour: number
}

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

export function bestTimesIn({ status, best }: BestTimesResult): BestTime[] {
  if (status !== 'ok' || !best) return []
  return best.slots.length > 0 ? best.slots : best.hours
}

export function bestTimeLabel({ weekday, hour }: BestTime, locale: Locale): string {
  const time = formatHour(hour)
  return weekday === undefined ? time : `${WEEKDAYS[locale][weekday]} ${time}`
}
