/*
 * Checks how corrections are chosen from a rating, with and without measured pixel facts, and what
 * they do to actual pixel values. The expected numbers follow from the thresholds and limits in
 * the code, so changing one of those changes them too.
 */
import { expect, test } from 'vitest'
import { applyEnhancement } from './enhance-image.ts'
import { correctionsFor, correctionsOnDevice } from './enhance-params.ts'

const NONE = { exposure: 0, contrast: 0, saturation: 0, warmth: 0, sharpen: 0 }
const FIX = { ...NONE, exposure: 0.2, sharpen: 0.2 }
const GOOD = { overall: 92, light: 90, contrast: 80, color: 70, sharpness: 80 }
/**
 * What GOOD's bands lead to without a fix: light 90 is above 88, contrast 80 and sharpness 80 are
 * not below 75, but colour 70 is.
 */
const DERIVED = { exposure: -0.05, contrast: 0.08, saturation: 0.1, warmth: 0.04, sharpen: 0.08 }

test.for([
  ['a good photo gets the suggested fix alone', { ...GOOD, fix: FIX }, FIX],
  [
    'a lesser one has the gaps filled',
    { ...GOOD, overall: 87, fix: FIX },
    { ...DERIVED, exposure: 0.2, sharpen: 0.2 },
  ],
  ['a fix too small to see counts as none', { ...GOOD, fix: { ...NONE, warmth: 0.019 } }, DERIVED],
  ['so does a missing one', GOOD, DERIVED],
] as const)('%s', ([, rating, corrections]) => {
  expect(correctionsFor(rating)).toEqual(corrections)
})

test.for([
  ['a dark photo gets more light', { meanLuma: 50 }, { exposure: 0.1, contrast: 0.08, sharpen: 0.08 }],
  ['an overexposed one less', { meanLuma: 215 }, { exposure: -0.1, contrast: 0.08, sharpen: 0.08 }],
  ['one full of detail is made no harsher', { detail: 60 }, { contrast: 0, sharpen: 0 }],
  ['nor is one with burnt spots', { clippedShare: 0.2 }, { contrast: 0, sharpen: 0 }],
] as const)('on the device %s', ([, facts, corrections]) => {
  // Light 30 gives an exposure of 0.1, and meanLuma then sets only its sign. The defaults stay
  // under both harshness limits, so each row crosses at most one.
  const photo = { meanLuma: 120, detail: 20, clippedShare: 0, ...facts }
  expect(correctionsOnDevice({ ...GOOD, light: 30 }, photo)).toMatchObject(corrections)
})

function enhanced(values: number[], changes: Partial<typeof NONE>): number[] {
  const pixels = { data: Uint8ClampedArray.from(values), width: values.length / 4, height: 1 }
  applyEnhancement(pixels, { ...NONE, ...changes })
  return [...pixels.data]
}

// Saturation 0.9 is held at 0.2: the grey is 124.2, so red becomes 124.2 + 75.8 * 1.2 = 215.
test.for([
  [{ exposure: 0.25 }, [213, 126, 75]],
  [{ contrast: 0.2 }, [214, 94, 34]],
  [{ saturation: 0.9 }, [215, 95, 35]],
  [{ warmth: 0.12 }, [206, 100, 48]],
] as const)('%o corrects the colour within its limit, and leaves alpha alone', ([changes, colour]) => {
  expect(enhanced([200, 100, 50, 77], changes)).toEqual([...colour, 77])
})

test('sharpening steepens an edge, from its least amount on', () => {
  const row = (greys: number[]) => greys.flatMap((grey) => [grey, grey, grey, 255])
  const edge = row([50, 50, 200, 200])
  // At radius 1 the second pixel's blur is (50 + 50 + 200) / 3 = 100, hence 50 + 0.3 * (50 - 100)
  // = 35.
  expect(enhanced(edge, { sharpen: 0.3 })).toEqual(row([50, 35, 215, 200]))
  expect(enhanced(edge, { sharpen: 0.029 })).toEqual(edge)
})
