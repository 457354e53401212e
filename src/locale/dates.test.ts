import { expect, test } from 'vitest'
import {
  formatDate,
  formatDateTime,
  formatIstanbulDateTime,
  toDateTimeLocalValue,
  wallToInstant,
} from './dates.ts'

test('times are shown in Turkey time on a device far away', () => {
  expect(formatDate('2026-10-06T21:30:00Z')).toBe('07.10.2026')
  expect(formatDateTime(Date.UTC(2026, 9, 7, 11, 5))).toBe('07.10.2026 14:05')
  expect(formatDateTime('2026-10-07T11:05:00Z', 'en')).toBe('07/10/2026, 14:05')
  expect(formatDateTime('2026-10-07T14:05')).toBe('07.10.2026 14:05')
  // Turkey still had winter time then.
  expect(formatDateTime('2015-01-15T12:00:00Z')).toBe('15.01.2015 14:00')
})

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

test.each(['', '2026-10-08', '2026-02-30T10:00', '2026-10-08T25:00', '2026-10-08T10:00Z'])(
  '"%s" is no wall text',
  (text) => expect(wallToInstant(text)).toBeNull(),
)

test.each([
  ['2026-10-07T21:10:00Z', 'Bugün 00:10'],
  ['2026-10-07T20:50:00Z', 'Dün 23:50'],
  ['2026-10-06T20:50:00Z', '6 Eki 23:50'],
  ['2026-10-08T22:30:00Z', 'Yarın 01:30'],
  ['2025-10-07T22:30:00Z', '8 Eki 01:30'],
])('shortly after midnight in Turkey, %s is "%s"', (time, label) => {
  expect(formatIstanbulDateTime(time, 'tr', new Date('2026-10-07T22:30:00Z'))).toBe(label)
})
