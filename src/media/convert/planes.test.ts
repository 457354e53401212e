/*
 * Checks that `rgbaBands` keeps a flat colour exact while shrinking odd sizes, and that a smaller
 * pixel is the true mean of its area. The planes are made up by `plane`, and `pixelsOf` joins the
 * bands into one list of pixels.
 */
import { expect, test } from 'vitest'
import type { Size } from '#media/formats.ts'
import { rgbaBands, type Plane, type Planes } from './planes.ts'

/**
 * Makes the stride differ from the width, so that code which mixes them up reads the zeros at the
 * end of a row.
 */
const PADDING = 3

function plane(width: number, height: number, bits: number, at: (x: number, y: number) => number): Plane {
  const stride = width + PADDING
  const values = Array.from({ length: stride * height }, (_, index) =>
    index % stride < width ? at(index % stride, Math.floor(index / stride)) : 0,
  )
  return {
    samples: bits > 8 ? Uint16Array.from(values) : Uint8Array.from(values),
    width,
    height,
    stride,
    bits,
  }
}

function pixelsOf(planes: Planes, size: Size): number[][] {
  // Each band must be copied as it arrives, in the mapping function: the next one overwrites the
  // same memory.
  const bytes = Array.from(rgbaBands(planes, size), ({ data }) => Array.from(data)).flat()
  return Array.from({ length: bytes.length / 4 }, (_, pixel) => bytes.slice(pixel * 4, pixel * 4 + 4))
}

test.each([8, 10])(
  'a colour of %i bits stays itself up to the last row and column of an odd size',
  (bits) => {
    // Scales an 8-bit value to the plane's depth: at 10 bits, 124 becomes 497 of 1023.
    const flat = (width: number, height: number, value: number) =>
      plane(width, height, bits, () => Math.round((value * (2 ** bits - 1)) / 255))
    // 45 rows need a second band behind the first 32, and the odd sides leave a last row and
    // column with a colour pair of their own.
    const pixels = pixelsOf([flat(61, 75, 124), flat(31, 38, 86), flat(31, 38, 182)], {
      width: 37,
      height: 45,
    })
    expect(pixels).toHaveLength(37 * 45)
    expect(new Set(pixels.map(String))).toEqual(new Set(['200,100,50,255']))
  },
)

test('a pixel is the mean of the area that it covers', () => {
  const grey = plane(2, 2, 8, () => 128)
  // Each new pixel covers 1.5 × 1.5 old ones. The first is (0 + 30 / 2 + 90 / 2 + 120 / 4) / 2.25
  // = 40.
  const luma = plane(3, 3, 8, (x, y) => x * 30 + y * 90)
  expect(pixelsOf([luma, grey, grey], { width: 2, height: 2 }).map(([red]) => red)).toEqual([
    40, 80, 160, 200,
  ])
})
