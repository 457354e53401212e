/*
 * Pins how month keys are named, with Turkish as the language when none is given.
 */
import { expect, test } from 'vitest'
import { monthLabel } from './monthly-report.ts'

test('a month is named in both languages, and a bare year is its January', () => {
  expect([monthLabel('2025-12'), monthLabel('2025-12', 'en'), monthLabel('2025')]).toEqual([
    'Aralık 2025',
    'December 2025',
    'Ocak 2025',
  ])
})
