/*
 * Checks both slot finders against fixed moments in October 2026. Moments go in and results come
 * out as Turkish wall time, so the rows can be read without converting.
 */
import { expect, test } from 'vitest'
import { toDateTimeLocalValue } from '#locale/dates.ts'
import { nextPostingSlot, nextSlotAt } from './best-hours.ts'

/** 5 October 2026 is a Monday. */
const inTurkey = (wall: string) => Date.parse(`2026-10-${wall}+03:00`)

// At 08:29 nine o'clock is 31 minutes away and counts; at 08:30 it is exactly 30 and does not. One
// in the morning in Turkey is still the day before in UTC, so those rows fail if days are split in
// UTC.
test.each([
  { now: '05T08:29', weekday: null, slot: '05T09:00' },
  { now: '05T08:30', weekday: null, slot: '06T09:00' },
  { now: '06T01:00', weekday: null, slot: '06T09:00' },
  { now: '05T23:00', weekday: 0, slot: '12T09:00' },
  { now: '06T01:00', weekday: 0, slot: '12T09:00' },
  { now: '05T12:00', weekday: 6, slot: '11T09:00' },
])('nine o’clock on weekday $weekday, asked at $now, is $slot', ({ now, weekday, slot }) => {
  expect(toDateTimeLocalValue(nextSlotAt(weekday, 9, inTurkey(now)))).toBe(`2026-10-${slot}`)
})

// Here exactly 30 minutes is enough, so 20:30 still gets 21:00. At 23:45 the coming midnight is
// only 15 minutes away and later days are not searched, hence undefined.
test.each([
  { now: '05T20:30', hours: [21, 9, 9], slot: '2026-10-05T21:00' },
  { now: '05T20:45', hours: [21, 9, 9], slot: '2026-10-06T09:00' },
  { now: '06T01:00', hours: [19, 12], slot: '2026-10-06T12:00' },
  { now: '05T23:45', hours: [0], slot: undefined },
  { now: '05T08:00', hours: [24, -1, 9.5], slot: undefined },
  { now: '05T08:00', hours: [], slot: undefined },
])('the next of the hours $hours at $now is $slot', ({ now, hours, slot }) => {
  expect(nextPostingSlot(hours, inTurkey(now))).toBe(slot)
})
