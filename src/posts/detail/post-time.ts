import type { Locale } from '#core/config/locale.ts'
import { DAY_MS, formatDayTime, formatIstanbulDateTime, readTime } from '#locale/dates.ts'

const HALF_A_YEAR_MS = 183 * DAY_MS

/** "Yarın 10:00" or "30 Ara 08:00"; with its year when it is so far away that it could be mistaken. */
export function formatPostTime(time: string | undefined, locale: Locale, now: number): string {
  const isFar = Math.abs(Number(readTime(time)) - now) > HALF_A_YEAR_MS
  return isFar ? formatDayTime(time, locale, 'year') : formatIstanbulDateTime(time, locale, now)
}
