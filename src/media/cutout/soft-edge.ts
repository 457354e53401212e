import { boxBlur } from '#media/box-blur.ts'
import { clamp } from '#media/geometry.ts'
import type { Pixels } from '#media/pixels.ts'
import { ENTRIES, invert, multiply } from './symmetric-matrix.ts'

const RADIUS = 2
const LEAST_VARIANCE = 1e-4
/** A pixel is clear up to this share of the product in it, and opaque from `SOFT_RANGE` further on. */
const CLEAR_UP_TO = 0.4
const SOFT_RANGE = 0.3
const CHANNELS = [0, 1, 2] as const

/**
 * A guided filter: around each pixel of the small photo, the mask as a sum of its red, green and blue and a constant.
 * The answer holds those four factors, a plane for each.
 */
function fitMaskToColours(small: Pixels, mask: Uint8Array): Float32Array[] {
  const plane = (valueAt: (pixel: number) => number) =>
    new Float32Array(mask.length).map((_, at) => valueAt(at))
  const meanOf = (valueAt: (pixel: number) => number) => boxBlur(plane(valueAt), small, RADIUS)
  const colour = (pixel: number, channel: number) => small.data[pixel * 4 + channel]! / 255

  const kept = meanOf((pixel) => mask[pixel]!)
  const colours = CHANNELS.map((channel) => meanOf((pixel) => colour(pixel, channel)))
  const keptColours = CHANNELS.map((channel) => meanOf((pixel) => mask[pixel]! * colour(pixel, channel)))
  const products = ENTRIES.map(([row, column]) =>
    meanOf((pixel) => colour(pixel, row) * colour(pixel, column)),
  )

  const factors = Array.from(kept, (share, pixel) => {
    if (share < 0.01 || share > 0.99) return [0, 0, 0, Math.round(share)]
    const mean = (channel: number) => colours[channel]![pixel]!
    const withMask = (channel: number) => keptColours[channel]![pixel]! - share * mean(channel)
    const covariance = ENTRIES.map(
      ([row, column], entry) => products[entry]![pixel]! - mean(row) * mean(column),
    )
    const slopes = multiply(invert(covariance, LEAST_VARIANCE).inverse, withMask(0), withMask(1), withMask(2))
    return [...slopes, share - slopes[0] * mean(0) - slopes[1] * mean(1) - slopes[2] * mean(2)]
  })
  return [0, 1, 2, 3].map((factor) => meanOf((pixel) => factors[pixel]![factor]!))
}

/** Makes the ground transparent, in place. The mask is of the small copy; the outline follows the photo's own pixels. */
export function applyMask({ data, width, height }: Pixels, small: Pixels, mask: Uint8Array): void {
  const factors = fitMaskToColours(small, mask)
  const surroundings = boxBlur(Float32Array.from(mask), small, 2 * RADIUS)
  const onSmall = (at: number, length: number, smallLength: number) =>
    clamp(((at + 0.5) * smallLength) / length - 0.5, 0, smallLength - 1.001)

  /** The value of a plane between four pixels of the small copy, the first of which is `corner`. */
  function between(plane: Float32Array, corner: number, right: number, down: number): number {
    const upper = plane[corner]! * (1 - right) + plane[corner + 1]! * right
    const lower = plane[corner + small.width]! * (1 - right) + plane[corner + small.width + 1]! * right
    return upper * (1 - down) + lower * down
  }

  /** By how much the photo's own colour at this place of `data` says that the pixel is the product's. */
  function shareByColour(at: number, corner: number, right: number, down: number): number {
    const factor = (index: number) => between(factors[index]!, corner, right, down)
    const red = data[at]! / 255
    const green = data[at + 1]! / 255
    const blue = data[at + 2]! / 255
    return red * factor(0) + green * factor(1) + blue * factor(2) + factor(3)
  }

  for (let y = 0, at = 0; y < height; y++) {
    const row = onSmall(y, height, small.height)
    for (let x = 0; x < width; x++, at += 4) {
      const column = onSmall(x, width, small.width)
      const corner = Math.floor(row) * small.width + Math.floor(column)
      const around = surroundings[corner]!
      const isAtOutline = around > 0.001 && around < 0.999
      const kept = isAtOutline ? shareByColour(at, corner, column % 1, row % 1) : around
      data[at + 3] = (255 * (kept - CLEAR_UP_TO)) / SOFT_RANGE
    }
  }
}
