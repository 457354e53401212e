import { groupBy } from '#core/config/group-by.ts'
import { tryCreateCanvas, type AnyCanvas } from './canvas.ts'
import { rgbToHex, type Rgb } from './color.ts'
import type { Picture } from './load-image.ts'
import type { Pixels } from './pixels.ts'

const SIDE = 64
const VISIBLE_FROM = 28
/** Bits that are left away where colours are counted: what a JPEG does to a flat ground stays together. */
const COARSE = 4
const ALIKE = 12
/** Of each side, for the edge to be plain. Words may touch it; the shoulders below a face take more. */
const PLAIN_SHARE = 0.7

export interface Edge {
  /** Of most of it. White where most of it is transparent. */
  color: Rgb
  /** One colour, or nothing, but for what touches it here and there. */
  isPlain: boolean
}

/** The four bytes of a pixel. */
type Pixel = Uint8ClampedArray

const isClear = (pixel: Pixel) => pixel[3]! < VISIBLE_FROM

/** Whether a pixel shows no more than the edge does. */
export const isGround = (pixel: Pixel, color: Rgb): boolean =>
  isClear(pixel) || color.every((value, channel) => Math.abs(value - pixel[channel]!) <= ALIKE)

/** The largest group of like colours. */
function mostOf(pixels: Pixel[]): Pixel[] {
  const colourOf = (pixel: Pixel) => (isClear(pixel) ? 'none' : pixel.map((value) => value >> COARSE).join())
  return [...groupBy(pixels, colourOf).values()].reduce((most, group) =>
    group.length > most.length ? group : most,
  )
}

/** Judges the outermost pixels. */
export function edgeOf({ data, width, height }: Pixels): Edge {
  const pixels = Array.from({ length: width * height }, (_, at) => data.subarray(4 * at, 4 * at + 4))
  const sides = [
    pixels.slice(0, width),
    pixels.slice(-width),
    pixels.filter((_, at) => at % width === 0),
    pixels.filter((_, at) => at % width === width - 1),
  ]
  const most = mostOf(sides.flat())
  if (isClear(most[0]!)) return { color: [255, 255, 255], isPlain: true }
  const middleOf = (channel: number) =>
    most.map((pixel) => pixel[channel]!).toSorted((one, other) => one - other)[most.length >> 1]!
  const color = [middleOf(0), middleOf(1), middleOf(2)] as const
  const isPlain = (side: Pixel[]) =>
    side.filter((pixel) => !isClear(pixel) && isGround(pixel, color)).length >= PLAIN_SHARE * side.length
  return { color, isPlain: sides.every(isPlain) }
}

/** Null when the browser gives no canvas. */
export function readEdge(picture: Picture | AnyCanvas): Edge | null {
  const ctx = tryCreateCanvas(SIDE, SIDE, { willReadFrequently: true })
  if (!ctx) return null
  const { width, height } = picture
  // Mixed colours would be none of the edge's own.
  ctx.imageSmoothingEnabled = false
  ctx.drawImage(picture, 0, 0, width, 1, 0, 0, SIDE, 1)
  ctx.drawImage(picture, 0, height - 1, width, 1, 0, SIDE - 1, SIDE, 1)
  ctx.drawImage(picture, 0, 0, 1, height, 0, 0, 1, SIDE)
  ctx.drawImage(picture, width - 1, 0, 1, height, SIDE - 1, 0, 1, SIDE)
  return edgeOf(ctx.getImageData(0, 0, SIDE, SIDE))
}

/** A photo before a plain wall goes on in the wall's colour: beside that, a blur of the product looks like a fault. */
export const plainGroundOf = (edge: Edge | null): string | undefined =>
  edge?.isPlain ? rgbToHex(edge.color) : undefined
