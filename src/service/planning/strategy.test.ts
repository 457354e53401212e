/*
 * Checks what of a saved strategy outlives its week, by reading one save on both sides of a Monday
 * midnight.
 */
import { expect, test } from 'vitest'
import { withPillar } from '#planning/strategy/strategy.ts'
import { makeActor } from '#tests/kit/make-actor.ts'
import { readStrategy, saveStrategy } from './strategy.ts'

/**
 * Two minutes apart, across midnight in Turkey. In UTC both are still Sunday, so weeks counted in
 * UTC would not tell them apart.
 */
const SUNDAY_NIGHT = Date.parse('2027-01-17T23:59+03:00')
const MONDAY_MORNING = Date.parse('2027-01-18T00:01+03:00')

test('a new week begins without a focus, but with the shop’s pillars', () => {
  const shop = makeActor()
  const { grid } = readStrategy(shop)
  const pillars = withPillar([], 'Perde arkası', SUNDAY_NIGHT)

  saveStrategy(
    shop.workspaceId,
    { pillars, grid, weekNote: 'Yeni ekmek' },
    Date.parse('2027-01-11T00:01+03:00'),
  )

  expect(readStrategy(shop, SUNDAY_NIGHT)).toMatchObject({ pillars, weekNote: 'Yeni ekmek' })
  expect(readStrategy(shop, MONDAY_MORNING)).toMatchObject({ pillars, weekNote: '' })
  // Another shop sees nothing of this plan and gets the empty one.
  expect(readStrategy(makeActor(), SUNDAY_NIGHT)).toMatchObject({ pillars: [], weekNote: '' })
})
