import { addDays, isDayTime, turkeyDay, WEEKDAYS, weekdayOf } from '#locale/dates.ts'
import type { TaggedCaption } from '#platforms/caption/hand-over.ts'

export const BATCH_PRODUCTS_MAX = 10
export const BATCH_NOTES_MAX = 280

export interface BatchPlanProduct {
  id: string
  title: string
  notes: string
}

export interface BatchPlanDay extends TaggedCaption {
  dayName: string
  theme: string
  bestHour: string
  productTitle: string
}

export interface BatchPlan {
  schedule: BatchPlanDay[]
}

/** The next day of that name at its hour, as Turkey wall text; undefined where it names none. */
export function timeOf({ dayName, bestHour }: BatchPlanDay, now: number): string | undefined {
  const weekday = WEEKDAYS.tr.findIndex((name) => dayName.split(/[\s,]+/).includes(name))
  if (weekday < 0 || !isDayTime(bestHour)) return undefined
  const today = turkeyDay(now)
  const daysAhead = (weekday - weekdayOf(today) + 7) % 7 || 7
  return `${addDays(today, daysAhead)}T${bestHour}`
}
