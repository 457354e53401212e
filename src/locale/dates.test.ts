/*
 * Pins down how dates are shown, read and counted in Turkey time, whatever the device's own zone.
 * Most cases sit close to a midnight, where the UTC day and the Turkish day differ.
 */
import { expect, test } from 'vitest'
import {
  addDays,
  firstOfMonth,
  formatDate,
  formatDateTime,
  formatDay,
  formatIstanbulDateTime,
  formatWhen,
  mondayOf,
  relativeTimeShort,
  toDateTimeLocalValue,
  wallToInstant,
} from './dates.ts'

test('times are shown in Turkey time on a device far away', () => {
  // 21:30 UTC is 00:30 in Turkey, so the day is already the 7th.
  expect(formatDate('2026-10-06T21:30:00Z')).toBe('07.10.2026')
  expect(formatDateTime(Date.UTC(2026, 9, 7, 11, 5))).toBe('07.10.2026 14:05')
  expect(formatDateTime('2026-10-07T11:05:00Z', 'en')).toBe('07/10/2026, 14:05')
  // Text without an offset is taken as Turkish wall time and keeps its hour.
  expect(formatDateTime('2026-10-07T14:05')).toBe('07.10.2026 14:05')
  // Turkey still had winter time then.
  expect(formatDateTime('2015-01-15T12:00:00Z')).toBe('15.01.2015 14:00')
})

// Zero counts as missing here, not as the start of 1970.
test.each(['', null, undefined, 0, 'yarın', new Date(Number.NaN)])('%s is no time', (value) => {
  expect([formatDate(value), formatDateTime(value), formatIstanbulDateTime(value, 'tr', 0)]).toEqual([
    '—',
    '—',
    '—',
  ])
  expect(toDateTimeLocalValue(value)).toBe('')
})

test('wall text and instant turn into each other, at midnight too', () => {
  expect(toDateTimeLocalValue(new Date('2026-10-07T21:00:00Z'))).toBe('2026-10-08T00:00')
  expect(wallToInstant('2026-10-08T00:00')).toBe('2026-10-07T21:00:00.000Z')
})

// A day without a time, a 30 February, an hour 25 and text with a zone are all refused, not rolled
// over.
test.each(['', '2026-10-08', '2026-02-30T10:00', '2026-10-08T25:00', '2026-10-08T10:00Z'])(
  '"%s" is no wall text',
  (text) => expect(wallToInstant(text)).toBeNull(),
)

// Now is 01:30 on 8 October in Turkey, so 20:50 UTC on the 7th, which is 23:50 there, is already
// yesterday.
test.each([
  ['2026-10-07T21:10:00Z', 'Bugün 00:10'],
  ['2026-10-07T20:50:00Z', 'Dün 23:50'],
  ['2026-10-06T20:50:00Z', '6 Eki 23:50'],
  ['2026-10-08T22:30:00Z', 'Yarın 01:30'],
  ['2025-10-07T22:30:00Z', '8 Eki 01:30'],
])('shortly after midnight in Turkey, %s is "%s"', (time, label) => {
  expect(formatIstanbulDateTime(time, 'tr', new Date('2026-10-07T22:30:00Z'))).toBe(label)
})

// Four months back goes without a year, while 365 days back and 366 days ahead are told with it.
test.each([
  ['2028-07-10T09:00', '10 Tem 09:00'],
  ['2027-11-10T09:00', '10 Kasım 2027 09:00'],
  ['2028-11-10T09:00', 'Yarın 09:00'],
  ['2029-11-10T09:00', '10 Kasım 2029 09:00'],
])('on 9 November 2028, %s is "%s"', (time, label) => {
  expect(formatWhen(time, 'tr', Date.parse('2028-11-09T12:00+03:00'))).toBe(label)
})

test.each([
  ['short', '1 Oca', '1 Jan'],
  ['year', '1 Ocak 2027', '1 January 2027'],
  ['weekday', '1 Ocak Cuma', 'Friday 1 January'],
  ['month', 'Ocak 2027', 'January 2027'],
] as const)('the new year has begun in Turkey: %s', (style, turkish, english) => {
  expect(formatDay('2026-12-31T21:30:00Z', 'tr', style)).toBe(turkish)
  expect(formatDay('2027-01-01', 'en', style)).toBe(english)
})

test('a day that is far away is told with its year, unless a style is named', () => {
  // Today's label changes with each run, so it is compared with the short style and not with fixed
  // text.
  const told = ['2020-11-10T09:00', Date.now()].map((time) => formatDay(time, 'tr'))
  expect(told).toEqual(['10 Kasım 2020', formatDay(Date.now(), 'tr', 'short')])
})

test('days are counted across the ends of weeks, months and years', () => {
  // 2028 is a leap year, so the two days pass through 29 February.
  expect(addDays('2028-02-28', 2)).toBe('2028-03-01')
  // 3 January 2027 is a Sunday and belongs to the week that began in December.
  expect(['2027-01-03', '2027-01-04'].map(mondayOf)).toEqual(['2026-12-28', '2027-01-04'])
  // Starting from the 31st shows that a month ahead is February and does not spill into March.
  expect([-1, 0, 1].map((months) => firstOfMonth('2027-01-31', months))).toEqual([
    '2026-12-01',
    '2027-01-01',
    '2027-02-01',
  ])
})

// A time in the future reads as now. Units are rounded before the next one is chosen: 30 seconds
// make a minute, 59:40 makes 60 minutes and so an hour, and 23 hours 40 make a day.
test.each([
  [-300, 'şimdi', 'now'],
  [29, 'şimdi', 'now'],
  [30, '1 dk', '1m'],
  [59 * 60 + 40, '1 sa', '1h'],
  [(23 * 60 + 40) * 60, '1 g', '1d'],
])('%i seconds ago reads %s', (seconds, turkish, english) => {
  const then = '2026-12-26T09:00:00Z'
  const now = Date.parse(then) + seconds * 1000
  expect([relativeTimeShort(then, 'tr', now), relativeTimeShort(then, 'en', now)]).toEqual([turkish, english])
})
