/*
 * Pins the quartiles, their rounding (12.5 to 13, 37.5 to 38) and the null below five usable
 * values.
 */
import { expect, test } from 'vitest'
import { typicalRange } from './typical-range.ts'

test.for([
  [[500, 100, 300, 200, 400], { low: 200, high: 400, n: 5 }],
  [[0, 10, 20, 30, 40, 1000], { low: 13, high: 38, n: 6 }],
  [[100, 200, 300, 400, undefined, -1, NaN], null],
] as const)('the middle half of %j', ([values, range]) => {
  expect(typicalRange(values)).toEqual(range)
})
