import type { Locale } from '#core/config/locale.ts'
import { addDays, formatDay } from '#locale/dates.ts'

/** In percent, by the day on which alone it holds. */
export type DayDiscounts = Record<string, number>

/** "26 Aralık Cumartesi", "26 Aralık Cumartesi – 28 Aralık Pazartesi". */
export function daysText(days: string[], locale: Locale): string {
  const spans: [first: string, last: string][] = []
  for (const day of days.toSorted()) {
    const open = spans.at(-1)
    if (open && addDays(open[1], 1) === day) open[1] = day
    else spans.push([day, day])
  }
  return spans
    .map((span) => [...new Set(span)].map((day) => formatDay(day, locale, 'weekday')).join(' – '))
    .join(', ')
}
