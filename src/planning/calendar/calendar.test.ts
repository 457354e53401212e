/*
 * Pins the date arithmetic of the calendar at its awkward edges: month and year borders, midnight
 * in Turkey and unreadable times.
 */
import { expect, test } from 'vitest'
import { calendarGridDays, dayOf, rangeLabel, rescheduleToDay, stepAnchor } from './calendar.ts'

// August 2027 begins on a Sunday, so its grid starts on 26 July: 37 days to 1 September round up
// to six weeks, 42 days.
test.for([
  ['2027-02-10', 'month', '2027-02-01', 28],
  ['2026-12-26', 'month', '2026-11-30', 35],
  ['2027-08-31', 'month', '2027-07-26', 42],
  ['2026-01-04', 'week', '2025-12-29', 7],
] as const)('the grid around %s by %s begins on %s and has %i days', ([anchor, view, first, length]) => {
  const days = calendarGridDays(anchor, view)
  expect([days[0], days.length]).toEqual([first, length])
})

test('a step from the end of a long month skips no short one, and a week names no year', () => {
  expect(stepAnchor('2027-01-31', 'month', 1)).toBe('2027-02-01')
  expect(rangeLabel('2026-01-01', 'week', 'tr')).toBe('29 Aralık – 4 Ocak')
})

// Turkey is three hours ahead of UTC, so 21:00Z is already midnight of the next day.
test.for([
  ['2027-03-01T20:30:00.000Z', '2027-03-01', '2027-03-04T23:30'],
  ['2027-03-01T21:00:00.000Z', '2027-03-02', '2027-03-04T00:00'],
  ['soon', undefined, undefined],
] as const)(
  'a post at %s lies on its Turkish day and keeps its Turkish time',
  ([scheduledAt, day, moved]) => {
    expect(dayOf({ scheduledAt })).toBe(day)
    expect(rescheduleToDay(scheduledAt, '2027-03-04')).toBe(moved)
  },
)
