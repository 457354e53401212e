/*
 * Sets wishes five minutes before or after a fixed noon, and shows that a scheduled or failed post
 * keeps its stage regardless.
 */
import { expect, test } from 'vitest'
import { stageOf } from './post-stage.ts'

const NOW = Date.parse('2027-03-01T12:00:00+03:00')

test.for([
  ['review', undefined, 'draft'],
  ['approved', '2027-03-01T12:05', 'wished'],
  ['review', '2027-03-01T11:55', 'draft'],
  ['scheduled', '2027-03-01T11:55', 'planned'],
  ['failed', '2027-03-01T12:05', 'failed'],
] as const)('a post in %s with the time %s is %s', ([status, wish, stage]) => {
  expect(stageOf({ status }, wish, NOW)).toBe(stage)
})
