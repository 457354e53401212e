import { DAY_MS, firstOfMonth, HOUR_MS, MINUTE_MS, TURKEY_OFFSET_MS, turkeyDay } from '#locale/dates.ts'

/** The next of the times that lie `periodMs` apart, the first of them `offsetMs` after the start of 1970 in UTC. */
const every = (periodMs: number, offsetMs: number) => (after: Date) => {
  const periodsPassed = Math.floor((after.getTime() - offsetMs) / periodMs)
  return new Date((periodsPassed + 1) * periodMs + offsetMs)
}

/** By the clock: every 15 minutes is at the quarters of the hour. */
export const everyMinutes = (minutes: number) => every(minutes * MINUTE_MS, 0)

/** At this hour in Turkey. */
export const dailyAt = (hour: number) => every(DAY_MS, hour * HOUR_MS - TURKEY_OFFSET_MS)

/** On the 1st of each month, at this hour in Turkey. */
export const monthlyAt = (hour: number) => (after: Date) => {
  const hourMs = hour * HOUR_MS
  // On the 1st, the hours before this one still count as the month before.
  const monthsDay = turkeyDay(after.getTime() - hourMs)
  return new Date(Date.parse(firstOfMonth(monthsDay, 1)) + hourMs - TURKEY_OFFSET_MS)
}
