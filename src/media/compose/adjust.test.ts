/*
 * Pins the colour adjustment and the sharpening to exact byte values, worked out by hand from
 * their constants.
 */
import { expect, test } from 'vitest'
import { autoAdjustImage, sharpenImage } from './adjust.ts'

test.each([
  ['lifts a shadow', [40, 40, 40], [39, 39, 39]],
  ['leaves mid-grey alone', [128, 128, 128], [128, 128, 128]],
  ['holds a highlight back', [240, 240, 240], [250, 250, 250]],
  ['eases the cast of a pale pixel', [150, 140, 130], [147, 142, 135]],
  ['deepens the colour of any other', [160, 130, 100], [170, 130, 90]],
])('the adjustment %s', (_, before, after) => {
  const data = Uint8ClampedArray.of(...before, 200)
  // A single pixel is all border to the sharpening, so only the colour step shows.
  autoAdjustImage({ data, width: 1, height: 1 })
  expect([...data]).toEqual([...after, 200])
})

test('sharpening reads the picture as it was and leaves its border', () => {
  const greys = [
    [100, 100, 100, 100],
    [100, 180, 100, 100],
    [100, 100, 100, 100],
  ].flat()
  const data = Uint8ClampedArray.from(greys.flatMap((grey) => [grey, grey, grey, 255]))
  sharpenImage({ data, width: 4, height: 3 }, 1)
  // One channel is enough. The peak's blur is 140, so 180 becomes 220; its right neighbour's is
  // 110, so 100 becomes 90. Had it read the new 220, it would be 85.
  expect([...data].filter((_, at) => at % 4 === 2)).toEqual(greys.with(5, 220).with(6, 90))
})
