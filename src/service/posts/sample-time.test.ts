/*
 * Checks that the two bakery posts of day 0 fall on either side of the first start, whatever its
 * hour.
 */
import { expect, test } from 'vitest'
import { toDateTimeLocalValue } from '#locale/dates.ts'
import { sampleTime } from './sample-time.ts'

// At 16:25 the full hour is 16:00, and three hours more give 19:00. At 21:00 that would be
// midnight, so the plan moves to tomorrow's 16:30.
test.each([
  ['00:05', '2026-12-31T00:00', '2026-12-31T16:30'],
  ['12:10', '2026-12-31T10:30', '2026-12-31T16:30'],
  ['16:25', '2026-12-31T10:30', '2026-12-31T19:00'],
  ['21:00', '2026-12-31T10:30', '2027-01-01T16:30'],
])('a first start at %s finds one post out at %s and one planned for %s', (hour, out, planned) => {
  const now = new Date(`2026-12-31T${hour}+03:00`)
  const times = [
    sampleTime({ status: 'published', day: 0, time: '10:30' }, now),
    sampleTime({ status: 'scheduled', day: 0, time: '16:30' }, now),
  ]
  expect(times.map(toDateTimeLocalValue)).toEqual([out, planned])
})
