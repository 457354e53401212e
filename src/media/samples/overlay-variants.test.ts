/*
 * Pins the number stream of seed 1 and the overlays that come from it, so that a changed formula
 * or order of draws shows up here.
 */
import { expect, test } from 'vitest'
import { createSeededRandom, pickOverlayVariants } from './overlay-variants.ts'

test('a seed always gives the same looks', () => {
  const draw = createSeededRandom(1)
  expect([draw(), draw(), draw()].map((value) => value.toFixed(9))).toEqual([
    '0.627073941',
    '0.002735721',
    '0.527447040',
  ])

  const variants = pickOverlayVariants(1)
  expect(variants.map(({ layout }) => layout)).toEqual(['corner-card', 'bottom-band', 'split-title', 'pill'])
  expect(variants[0]).toMatchObject({
    ink: 'hsl(259 25% 18%)',
    paper: 'hsl(259 17% 95%)',
    accent: 'hsl(290 59% 39%)',
    titleSize: 46,
  })
  // A seed of 0 is replaced by 1, hence the same list.
  expect(pickOverlayVariants(0)).toEqual(variants)
})
