/*
 * Checks the arithmetic of framing and shrinking photos: which format suits one, where a crop
 * lands, which sizes it passes through and which JPEG quality fits a byte limit. Crops are
 * compared as fractions of the frame, or as pixels once placePhoto has applied them.
 */
import { expect, test } from 'vitest'
import { placePhoto } from './crop.ts'
import { encodeUnderSize, fitWithin, halvingSteps, pickInstagramFormat, placeFocusCrop } from './formats.ts'

const box = (x: number, y: number, w: number, h: number) => ({ x, y, w, h })

// An undefined focus falls back to the default box. In the 1400 by 1000 row, square shows about
// 0.75 of the product and landscape 0.73; that lead is under 0.05, so landscape stays, and 0.73 is
// too little for a crop.
test.each([
  ['a square', 1000, 1000, undefined, 'square', 'crop'],
  ['a phone photo on its side', 4000, 3000, undefined, 'landscape', 'crop'],
  ['an upright phone photo', 3000, 4000, undefined, 'portrait', 'crop'],
  ['the widest Story', 600, 1000, undefined, 'story', 'crop'],
  ['a tall product in a wide photo', 4000, 3000, box(0.3, 0, 0.4, 1), 'square', 'crop'],
  ['a product that fills a wide photo', 4000, 3000, box(0, 0, 1, 1), 'square', 'pad'],
  ['a square that wins by too little', 1400, 1000, box(0, 0, 0.95, 1), 'landscape', 'pad'],
  ['no picture', 0, 1000, undefined, 'portrait', 'pad'],
])('the format for %s', (_, width, height, focus, format, mode) => {
  expect(pickInstagramFormat(width, height, focus)).toEqual({ format, mode })
})

// A photo of 2000 by 1000 needs zoom 2 to cover the square. A product 0.8 wide, with its margin of
// 1.06, allows only 1 / 0.848 = 1.1792.
test.each([
  ['covers the frame where the product allows', 2000, box(0.4, 0.2, 0.2, 0.6), false, [0, 0, 2]],
  ['moves the product to the middle', 2000, box(0.2, 0.2, 0.2, 0.6), false, [0.4, 0, 2]],
  ['opens no band for a product at the edge', 2000, box(0.9, 0, 0.1, 0.1), false, [-0.5, 0, 2]],
  ['stops before it cuts a wide product', 2000, box(0.1, 0, 0.8, 0.5), false, [0, 0, 1.1792]],
  ['cuts it when it must cover', 2000, box(0.1, 0, 0.8, 0.5), true, [0, 0, 2]],
  ['never zooms beyond four', 9000, box(0.45, 0, 0.1, 1), true, [0, 0, 4]],
  ['leaves no picture alone', 0, undefined, false, [0, 0, 1]],
])('the crop %s', (_, width, focus, cover, [x, y, scale]) => {
  expect(placeFocusCrop(width, 1000, 1080, 1080, focus, cover)).toEqual({ x, y, scale })
})

/**
 * Each names the free part of a frame of 1000 by 1000, not the strip, which takes the other 200
 * rows.
 */
const STRIP_BELOW = { x: 0, y: 0, width: 1000, height: 800 }
const STRIP_ABOVE = { x: 0, y: 200, width: 1000, height: 800 }

test.each([
  ['fills only what a strip leaves', 1500, 1000, box(0.4, 0.2, 0.2, 0.6), STRIP_BELOW, [0, 800]],
  ['moves the product to the middle of that', 1000, 2000, box(0.4, 0.4, 0.2, 0.1), STRIP_BELOW, [-500, 2000]],
  ['leaves a band beside the strip, below', 1500, 1000, box(0, 0, 1, 1), STRIP_BELOW, [0, 667]],
  ['leaves a band beside the strip, above', 1500, 1000, box(0, 0, 1, 1), STRIP_ABOVE, [333, 667]],
])('the crop %s', (_, width, height, focus, free, [top, drawn]) => {
  const frame = { width: 1000, height: 1000 }
  const crop = placeFocusCrop(width, height, frame.width, frame.height, focus, false, free)
  const place = placePhoto({ width, height }, frame, crop)
  expect([Math.round(place.y), Math.round(place.height)]).toEqual([top, drawn])
})

test('a photo shrinks to the master size by halves and never grows', () => {
  expect(fitWithin(6000, 4000)).toEqual({ width: 2560, height: 1707 })
  expect(fitWithin(1000, 500)).toEqual({ width: 1000, height: 500 })
  expect(fitWithin(30_000, 2)).toEqual({ width: 2560, height: 1 })
  expect(fitWithin(0, 10)).toEqual({ width: 0, height: 0 })
  expect(halvingSteps(12_000, 2560)).toEqual([6000, 3000, 2560])
  // Half of 5121 is just over 2560, which costs one more step; 5120 halves exactly.
  expect(halvingSteps(5121, 2560)).toEqual([2561, 2560])
  expect(halvingSteps(5120, 2560)).toEqual([2560])
})

test.each([
  [95, 0.95, 1],
  [87, 0.87, 4],
  [1, 0.6, 10],
])('a limit of %i bytes ends at quality %d after %i encodings', async (limit, quality, encodings) => {
  let count = 0
  const result = await encodeUnderSize((tried) => {
    count++
    return new Blob([new Uint8Array(Math.round(tried * 100))])
  }, limit)
  expect([result.quality, result.blob.size, count]).toEqual([quality, Math.round(quality * 100), encodings])
})
