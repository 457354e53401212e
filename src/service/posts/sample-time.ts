import { addDays, HOUR_MS, turkeyDay } from '#locale/dates.ts'
import type { SamplePost } from './sample-posts.ts'

/** Time enough to look around before the first plan goes out. */
const HOURS_AHEAD = 3

/** Whatever the hour of the first start, what went out today has gone out, and today's plan is still to come. */
export function sampleTime(
  { status, day, time }: Pick<SamplePost, 'status' | 'day' | 'time'>,
  now: Date,
): Date {
  const today = turkeyDay(now)
  const onDay = (days: number) => new Date(`${addDays(today, days)}T${time}+03:00`)
  if (day !== 0) return onDay(day)

  const thisHour = now.getTime() - (now.getTime() % HOUR_MS)
  if (status !== 'scheduled') return new Date(Math.min(onDay(0).getTime(), thisHour))
  const planned = new Date(Math.max(onDay(0).getTime(), thisHour + HOURS_AHEAD * HOUR_MS))
  return turkeyDay(planned) === today ? planned : onDay(1)
}
