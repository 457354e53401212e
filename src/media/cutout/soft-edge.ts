import { boxBlur } from '#media/box-blur.ts'
import { clamp } from '#media/geometry.ts'
import type { Pixels } from '#media/pixels.ts'
import { ENTRIES, invert, multiply } from './symmetric-matrix.ts'

const RADIUS = 2
const LEAST_VARIANCE = 1e-4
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

  function between(plane: Float32Array, corner: number, right: number, down: number): number {
    const upper = plane[corner]! * (1 - right) + plane[corner + 1]! * right
    const lower = plane[corner + small.width]! * (1 - right) + plane[corner + small.width + 1]! * right
    return upper * (1 - down) + lower * down
  }

  for (let y = 0, at = 0; y < height; y++) {
    const row = onSmall(y, height, small.height)
    for (let x = 0; x < width; x++, at += 4) {
      const column = onSmall(x, width, small.width)
      const corner = Math.floor(row) * small.width + Math.floor(column)
      let kept = surroundings[corner]!
      if (kept > 0.001 && kept < 0.999) {
        kept = 0
        for (let factor = 0; factor < 4; factor++) {
          const value = factor < 3 ? data[at + factor]! / 255 : 1
          kept += value * between(factors[factor]!, corner, column % 1, row % 1)
        }
      }
      data[at + 3] = (255 * (kept - 0.4)) / 0.3
    }
  }
}
