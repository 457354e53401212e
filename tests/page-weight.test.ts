/*
 * Runs the budget check over the test build and expects an empty list.
 */
import { expect, it } from 'vitest'
import { overBudget } from '../scripts/build/budgets.ts'
import { TEST_BUILD } from './kit/app.ts'

it('no page, nor the styles that all share, weighs more than its budget', async () => {
  expect(await overBudget(TEST_BUILD)).toEqual([])
})
