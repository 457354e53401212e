/*
 * Checks the crop arithmetic with exact expected numbers. A square photo in a 4:5 frame makes the
 * limits easy to follow: at scale 1 it is drawn 1080 by 1080, so it can slide by (1350 - 1080) /
 * (2 * 1350) = 0.1 of the height and not at all sideways.
 */
import { expect, test } from 'vitest'
import { clampCrop, computeAutoCoverCrop, DEFAULT_CROP, placePhoto } from './crop.ts'

test.each([
  ['a smaller photo slides but stays inside', { x: 3, y: -3, scale: 1 }, { x: 0, y: -0.1, scale: 1 }],
  ['a larger photo keeps covering', { x: -3, y: 3, scale: 1.25 }, { x: -0.125, y: 0, scale: 1.25 }],
  ['too little zoom', { x: 0, y: 0.05, scale: 0.5 }, { x: 0, y: 0.05, scale: 1 }],
  ['too much zoom', { x: 1, y: 1, scale: 9 }, { x: 1, y: 1, scale: 4 }],
  ['no numbers', { x: NaN, y: Infinity, scale: NaN }, DEFAULT_CROP],
])('a square photo in a 4:5 frame: %s', (_, crop, held) => {
  expect(clampCrop(crop, 1000, 1000, 1080, 1350)).toEqual(held)
})

test('without sizes a crop is centred', () => {
  expect(clampCrop({ x: 0.2, y: 0.2, scale: 2 }, 0, 0, 1080, 1350)).toEqual({ x: 0, y: 0, scale: 2 })
  expect(computeAutoCoverCrop(1000, 1000, 0, 1350)).toEqual(DEFAULT_CROP)
})

test('the automatic crop fills the frame, but zooms no more than four times', () => {
  expect(computeAutoCoverCrop(1000, 1000, 1080, 1350)).toEqual({ x: 0, y: 0, scale: 1.25 })
  expect(computeAutoCoverCrop(9000, 1000, 1080, 1920).scale).toBe(4)
})

test('a crop made for another frame is held before the photo is placed', () => {
  // Fitted and doubled, the photo measures 800 by 800, so the shifts are held at 0.5 and 0.3. Then
  // x is (400 - 800) / 2 + 0.5 * 400 = 0.
  const place = placePhoto({ width: 500, height: 500 }, { width: 400, height: 500 }, { x: 1, y: 1, scale: 2 })
  expect(place).toEqual({ x: 0, y: 0, width: 800, height: 800 })
})
