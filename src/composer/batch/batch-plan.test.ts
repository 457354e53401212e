/*
 * Checks how a plan's day name and hour become a date, seen from one fixed moment.
 */
import { expect, test } from 'vitest'
import { timeOf } from './batch-plan.ts'

const SUNDAY = Date.parse('2026-12-27T14:00+03:00')

// "Pazar" asked on a Sunday means a week later, 3 January, even though 20:00 is still ahead.
test.each([
  ['28 Aralık Pazartesi', '20:00', '2026-12-28T20:00'],
  ['2 Ocak Cumartesi', '09:30', '2027-01-02T09:30'],
  ['3 Ocak Pazar', '20:00', '2027-01-03T20:00'],
  ['Salı', '20:00', '2026-12-29T20:00'],
  ['1. gün', '20:00', undefined],
  ['Salı', 'akşam', undefined],
])('the day "%s" at "%s" is planned for %s', (dayName, bestHour, time) => {
  const day = { dayName, bestHour, theme: '', productTitle: '', caption: '', hashtags: [] }
  expect(timeOf(day, SUNDAY)).toBe(time)
})
