import { tryCreateCanvas, type AnyCanvas } from './canvas.ts'
import { rgbToHex, type Rgb } from './color.ts'
import { OPAQUE_FROM } from './formats.ts'
import type { Picture } from './load-image.ts'
import type { Pixels } from './pixels.ts'

const SIDE = 64
/** Bits that are left away where colours are counted: what a JPEG does to a flat ground stays together. */
const COARSE = 4
const ALIKE = 12
/** Of each side, for the edge to be plain. Words may touch it; the shoulders below a face take more. */
const PLAIN_SHARE = 0.7

export interface Edge {
  /** Of most of it. White where most of it is transparent. */
  color: string
  /** Nearly all of one colour, or nothing. */
  isPlain: boolean
}

type Pixel = readonly [red: number, green: number, blue: number, alpha: number]

const isAlike = (one: readonly number[], other: readonly number[]) =>
  other.every((value, channel) => Math.abs(value - one[channel]!) <= ALIKE)

const isClear = ([, , , alpha]: Pixel) => alpha < OPAQUE_FROM

function mostCommon(pixels: Pixel[]): Rgb {
  const groups = Map.groupBy(pixels, (pixel) =>
    isClear(pixel) ? 'clear' : pixel.map((value) => value >> COARSE).join(),
  )
  const [[name, group]] = [...groups].toSorted(([, one], [, other]) => other.length - one.length) as [
    [string, Pixel[]],
  ]
  if (name === 'clear') return [255, 255, 255]
  const middleOf = (channel: number) =>
    group.map((pixel) => pixel[channel]!).toSorted((one, other) => one - other)[group.length >> 1]!
  return [middleOf(0), middleOf(1), middleOf(2)]
}

/** Judges the outermost pixels. */
export function edgeOf({ data, width, height }: Pixels): Edge {
  const pixelAt = (x: number, y: number) =>
    Array.from(data.slice((y * width + x) * 4).subarray(0, 4)) as unknown as Pixel
  const across = Array.from({ length: width }, (_, x) => x)
  const down = Array.from({ length: height }, (_, y) => y)
  const sides = [
    across.map((x) => pixelAt(x, 0)),
    across.map((x) => pixelAt(x, height - 1)),
    down.map((y) => pixelAt(0, y)),
    down.map((y) => pixelAt(width - 1, y)),
  ]
  const color = mostCommon(sides.flat())
  const isGround = (pixel: Pixel) => isClear(pixel) || isAlike(pixel, color)
  return {
    color: rgbToHex(color),
    isPlain: sides.every((side) => side.filter(isGround).length >= PLAIN_SHARE * side.length),
  }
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
