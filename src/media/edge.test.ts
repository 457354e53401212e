/*
 * Paints 20 by 20 pictures from a function of position and lets `edgeOf` judge them, without a
 * canvas. One table checks whether an edge counts as plain, the last test which colour it gets.
 */
import { expect, test } from 'vitest'
import { edgeOf } from './edge.ts'

const SIDE = 20
const [CREAM, INK, CLEAR] = [
  [244, 240, 232, 255],
  [29, 53, 87, 255],
  [0, 0, 0, 0],
]

function pictureOf(colourAt: (x: number, y: number) => number[] | undefined) {
  const pixels = Array.from({ length: SIDE ** 2 }, (_, at) => colourAt(at % SIDE, Math.floor(at / SIDE))!)
  return { data: Uint8ClampedArray.from(pixels.flat()), width: SIDE, height: SIDE }
}

// The word covers 5 of the top row's 20 pixels, which leaves 0.75 and passes the share of 0.7. The
// shoulders cover 14 of the bottom row, which leaves 0.3.
test.each([
  ['a flat ground with a word at its edge', (x: number, y: number) => (y === 0 && x < 5 ? INK : CREAM), true],
  ['shoulders before a wall', (x: number, y: number) => (y > 15 && x > 2 && x < 17 ? INK : CREAM), false],
  ['a logo without a ground', (x: number, y: number) => (y === 9 && x > 2 ? INK : CLEAR), true],
  ['a photo', (x: number, y: number) => [x * 12, y * 12, 90, 255], false],
])('%s', (_, colourAt, isPlain) => {
  expect(edgeOf(pictureOf(colourAt)).isPlain).toBe(isPlain)
})

test('the colour is the one that most of the edge has, and white for nothing', () => {
  const noisy = pictureOf((x, y) => (x === 0 && y < 8 ? INK : CREAM!.map((value) => value - ((x + y) % 2))))
  // 240 and 239 differ in their upper four bits, so the noise makes two groups, of 35 and 36 edge
  // pixels. The larger one gives its exact colour.
  expect(edgeOf(noisy).color).toEqual([243, 239, 231])
  expect(edgeOf(pictureOf(() => CLEAR)).color).toEqual([255, 255, 255])
})
