/*
 * Pins the clock to noon in Turkey on four days and checks that `daysToName` asks for a reply that
 * names New Year, even on an ordinary day in June.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { daysToName } from './feasts.ts'

test.each(['2026-12-30', '2027-01-01', '2027-01-02', '2027-06-15'])(
  'on %s, a question about New Year needs an answer that names it',
  (day) => {
    onTestFinished(() => void vi.useRealTimers())
    vi.useFakeTimers({ toFake: ['Date'], now: Date.parse(`${day}T12:00+03:00`) })
    const named = daysToName('yilbasinda acik misiniz')
    expect(named.some((name) => name.test('yilbasinda kapaliyiz'))).toBe(true)
    expect(named.every((name) => name.test('her gun 7–20 acigiz'))).toBe(false)
  },
)
