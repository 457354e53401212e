/*
 * Checks both styles in both languages, and that an empty time gives an empty text.
 */
import { expect, test } from 'vitest'
import { formatDeviceTime } from './device-time.ts'

test.each([
  ['tr', 'full', '7.10.2026 09:05'],
  ['tr', 'withoutYear', '07.10 09:05'],
  ['en', 'full', '07/10/2026, 09:05'],
  ['en', 'withoutYear', '07/10, 09:05'],
] as const)('in %s, %s is written as browsers do, by the device’s clock', (locale, style, written) => {
  // Built from local parts, so the expected clock holds in any time zone; month 9 is October.
  expect(formatDeviceTime(new Date(2026, 9, 7, 9, 5).toISOString(), locale, style)).toBe(written)
  expect(formatDeviceTime('', locale, style)).toBe('')
})
