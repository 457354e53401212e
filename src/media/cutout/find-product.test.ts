import { expect, test } from 'vitest'
import type { Pixels } from '#media/pixels.ts'
import { findProduct } from './find-product.ts'
import { minCut, NEIGHBOURS } from './min-cut.ts'
import { applyMask } from './soft-edge.ts'

/** The same numbers from 0 to 1 in every run. */
function dice(seed = 1) {
  return () => (seed = (seed * 16_807) % 2_147_483_647) / 2_147_483_647
}

/** A square photo with a little grain, from its colours at points given as fractions. */
function photoOf(side: number, colourAt: (x: number, y: number) => number[]): Pixels {
  const roll = dice()
  const data = new Uint8ClampedArray(side * side * 4).fill(255)
  for (let pixel = 0; pixel < side * side; pixel++) {
    const colour = colourAt(((pixel % side) + 0.5) / side, (Math.floor(pixel / side) + 0.5) / side)
    data.set(
      colour.map((value) => value + 6 * roll()),
      pixel * 4,
    )
  }
  return { data, width: side, height: side }
}

const TABLE = [205, 200, 190]
const RADIUS = 0.27
const fromCentre = (x: number, y: number) => Math.hypot(x - 0.5, y - 0.5)

function tomatoWithCrumb(x: number, y: number): number[] {
  const isRed = fromCentre(x, y) < RADIUS || Math.hypot(x - 0.85, y - 0.15) < 0.04
  return isRed ? [190, 40, 30] : TABLE
}

test('keeps the product, drops a crumb beside it, and follows the outline at full size', () => {
  const small = photoOf(64, tomatoWithCrumb)
  const photo = photoOf(256, tomatoWithCrumb)
  applyMask(photo, small, findProduct(small)!)
  const truth = photoOf(256, (x, y) => [fromCentre(x, y) < RADIUS ? 255 : 0]).data
  const wrong = truth.filter((value, at) => at % 4 === 0 && Math.abs(value - photo.data[at + 3]!) > 128)
  // The outline is over 400 pixels long.
  expect(wrong.length).toBeLessThan(40)
})

const roll = dice(7)
test.for([
  ['an empty table', photoOf(64, () => TABLE)],
  ['a busy pattern', photoOf(64, () => [255 * roll(), 255 * roll(), 255 * roll()])],
  ['a photo of three pixels a side', photoOf(3, tomatoWithCrumb)],
] as const)('finds no product in %s', ([, photo]) => {
  expect(findProduct(photo)).toBeNull()
})

test('the cut costs no more than any other way to part the grid', () => {
  const WIDTH = 5
  const inner = [6, 7, 8, 11, 12, 13, 16, 17, 18]
  const roll = dice(3)
  for (let trial = 0; trial < 50; trial++) {
    const pull = new Int32Array(WIDTH * WIDTH)
    const links = new Int32Array(pull.length * 8)
    const pairs = inner.flatMap((from) =>
      NEIGHBOURS.map(([x, y], direction) => ({ from, to: from + y * WIDTH + x, link: from * 8 + direction })),
    )
    for (const pixel of inner) pull[pixel] = 60 * roll() - 30
    for (const { to, link } of pairs) links[link] = inner.includes(to) ? 9 * roll() : 0

    function costOf(isKept: (pixel: number) => unknown): number {
      const pulls = inner.map((pixel) => Math.max(0, isKept(pixel) ? -pull[pixel]! : pull[pixel]!))
      const parted = pairs.map(({ from, to, link }) => (isKept(from) && !isKept(to) ? links[link]! : 0))
      return [...pulls, ...parted].reduce((sum, cost) => sum + cost)
    }

    const cut = minCut(pull.slice(), links.slice(), WIDTH)
    const all = Array.from({ length: 512 }, (_, bits) =>
      costOf((pixel) => (bits >> inner.indexOf(pixel)) & 1),
    )
    expect(costOf((pixel) => cut[pixel])).toBe(Math.min(...all))
  }
})
