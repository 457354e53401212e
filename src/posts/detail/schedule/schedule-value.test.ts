/*
 * Pins down the edges of the schedule helpers: when a quick pick rolls over to tomorrow, what an
 * emptied field does to a value, and which times count as still ahead.
 */
import { expect, test } from 'vitest'
import { changeScheduleValue, instantAhead, QUICK_PICKS, quickPickValue } from './schedule-value.ts'

/**
 * Takes day and time within October 2026; the written offset keeps the tests independent of the
 * machine's zone.
 */
const inTurkey = (wall: string) => Date.parse(`2026-10-${wall}+03:00`)

// At 17:58:59, 18:00 is 61 seconds off and stays today; at 17:59:00 it is exactly 60 and moves to
// tomorrow.
test.each([
  { now: '05T17:58:59', picks: ['05T18:00', '05T20:30', '06T10:00', '06T19:00'] },
  { now: '05T17:59:00', picks: ['06T18:00', '05T20:30', '06T10:00', '06T19:00'] },
  // Still the 5th in UTC.
  { now: '06T01:00:00', picks: ['06T18:00', '06T20:30', '07T10:00', '07T19:00'] },
])('the quick picks at $now', ({ now, picks }) => {
  expect(QUICK_PICKS.map((pick) => quickPickValue(pick, inTurkey(now)))).toEqual(
    picks.map((wall) => `2026-10-${wall}`),
  )
})

test.each([
  { value: '2026-10-05T18:30', change: { date: '2026-10-09' }, next: '2026-10-09T18:30' },
  { value: '2026-10-05T18:30', change: { date: '' }, next: '2026-10-05T18:30' },
  { value: '2026-10-05T18:30', change: { time: '' }, next: '2026-10-05T09:00' },
  { value: '', change: { date: '2026-10-09' }, next: '2026-10-09T09:00' },
  { value: '', change: { time: '11:00' }, next: '' },
])('"$value" with $change is "$next"', ({ value, change, next }) => {
  expect(changeScheduleValue(value, change)).toBe(next)
})

// The present minute itself is refused, as are 30 February and empty text.
test('only a time that is still to come can be planned', () => {
  const now = inTurkey('05T18:00:00')
  expect(instantAhead('2026-10-05T18:05', now)).toBe('2026-10-05T15:05:00.000Z')
  expect(['2026-10-05T18:00', '2026-02-30T09:00', ''].map((value) => instantAhead(value, now))).toEqual([
    null,
    null,
    null,
  ])
})
