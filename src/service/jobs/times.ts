import { DAY_MS, firstOfMonth, HOUR_MS, MINUTE_MS, TURKEY_OFFSET_MS, turkeyDay } from '#locale/dates.ts'

const every = (periodMs: number, offsetMs: number) => (after: Date) =>
  new Date((Math.floor((after.getTime() - offsetMs) / periodMs) + 1) * periodMs + offsetMs)

/** By the clock: every 15 minutes is at the quarters of the hour. */
export const everyMinutes = (minutes: number) => every(minutes * MINUTE_MS, 0)

/** At this hour in Turkey. */
export const dailyAt = (hour: number) => every(DAY_MS, hour * HOUR_MS - TURKEY_OFFSET_MS)

/** On the 1st of each month, at this hour in Turkey. */
export const monthlyAt = (hour: number) => (after: Date) => {
  const hourMs = hour * HOUR_MS
  const first = firstOfMonth(turkeyDay(after.getTime() - hourMs), 1)
  return new Date(Date.parse(first) + hourMs - TURKEY_OFFSET_MS)
}
