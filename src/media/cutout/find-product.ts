import type { Pixels } from '#media/pixels.ts'
import { tidyPieces } from './pieces.ts'
import { NET_SIDE, type ProductNet } from './product-net.ts'

/** A part of the photo, in pixels of the square as which the net sees the whole. */
export interface PhotoPart {
  left: number
  top: number
  width: number
  height: number
}

export const WHOLE: PhotoPart = { left: 0, top: 0, width: NET_SIDE, height: NET_SIDE }

/** The second look takes in whatever is this likely to be the product, and some room around it. */
const POSSIBLE = 0.3
const ROOM = 0.1
/** Looks that have less in common were guesses. */
const LEAST_AGREEMENT = 0.6
const LEAST_SHARE = 0.02

/** The first of the places, and how many there are up to the last, with some room on both sides. */
function spanOf(places: number[]): [start: number, length: number] {
  const first = places.reduce((one, other) => Math.min(one, other))
  const end = places.reduce((one, other) => Math.max(one, other)) + 1
  const room = Math.round((end - first) * ROOM)
  const start = Math.max(0, first - room)
  return [start, Math.min(NET_SIDE, end + room) - start]
}

function partAround(seen: Float32Array): PhotoPart | undefined {
  const possible = Array.from(seen.keys()).filter((pixel) => seen[pixel]! > POSSIBLE)
  if (possible.length === 0) return undefined
  const [left, width] = spanOf(possible.map((pixel) => pixel % NET_SIDE))
  const [top, height] = spanOf(possible.map((pixel) => Math.floor(pixel / NET_SIDE)))
  return { left, top, width, height }
}

/** What was seen of a part, where it lies in the whole. */
function laidBack(seen: Float32Array, { left, top, width, height }: PhotoPart): Float32Array {
  return seen.map((_, pixel) => {
    const x = Math.floor((((pixel % NET_SIDE) + 0.5 - left) / width) * NET_SIDE)
    const y = Math.floor(((Math.floor(pixel / NET_SIDE) + 0.5 - top) / height) * NET_SIDE)
    return x >= 0 && x < NET_SIDE && y >= 0 && y < NET_SIDE ? seen[y * NET_SIDE + x]! : 0
  })
}

/**
 * Marks the product's pixels with 1, in the photo as the net sees it, or answers null where nothing stands out. The
 * net looks at the whole, and then closely at what it has found there.
 */
export async function findProduct(
  net: ProductNet,
  pictureOf: (part: PhotoPart) => Pixels | Promise<Pixels>,
): Promise<Uint8Array | null> {
  const first = await net(await pictureOf(WHOLE))
  const part = partAround(first)
  if (!part) return null
  const second = laidBack(await net(await pictureOf(part)), part)

  const sumOf = (valueAt: (one: number, other: number) => number) =>
    first.reduce((sum, one, pixel) => sum + valueAt(one, second[pixel]!), 0)
  if (sumOf(Math.min) < LEAST_AGREEMENT * sumOf(Math.max)) return null

  const mask = Uint8Array.from(first, (one, pixel) => Number(one + second[pixel]! > 1))
  tidyPieces(mask, NET_SIDE)
  const kept = mask.reduce((sum, value) => sum + value, 0)
  return kept >= LEAST_SHARE * mask.length ? mask : null
}
