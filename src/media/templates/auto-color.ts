import type { CanvasContext } from '#media/canvas.ts'
import {
  contrastRatio,
  hslToRgbTuple,
  relativeLuminance,
  rgbToHex,
  rgbTupleToHsl,
  type Rgb,
} from '#media/color.ts'
import { clamp } from '#media/geometry.ts'

/** The mean colour of a rectangle in the context's current coordinates; null where none can be read. */
export type ColorSampler = (x: number, y: number, width: number, height: number) => Rgb | null

interface Ink {
  minRatio: number
  saturation: number
  /** The lightness that is tried first on a dark and on a bright background. */
  onDark: number
  onBright: number
}

/** The opposite hue, moved away from the background until it stands out enough. Grey gets grey. */
function contrastingColor(background: Rgb, ink: Ink): string {
  const [hue, saturation] = rgbTupleToHsl(background)
  const bright = relativeLuminance(background) > 0.18
  let lightness = bright ? ink.onBright : ink.onDark
  for (let attempt = 0; attempt < 12; attempt++) {
    const candidate = hslToRgbTuple([(hue + 180) % 360, saturation < 0.12 ? 0 : ink.saturation, lightness])
    if (contrastRatio(candidate, background) >= ink.minRatio) return rgbToHex(candidate)
    lightness = clamp(lightness + (bright ? -0.05 : 0.05), 0, 1)
  }
  return bright ? '#000000' : '#ffffff'
}

export function templateTextColorFor(background: Rgb): string {
  return contrastingColor(background, { minRatio: 4.5, saturation: 0.55, onDark: 0.93, onBright: 0.14 })
}

export function templateLineColorFor(background: Rgb): string {
  return contrastingColor(background, { minRatio: 3, saturation: 0.8, onDark: 0.68, onBright: 0.32 })
}

/** Makes `data` opaque, in place: what it shows where it lies on `backdrop`. */
export function compositeOverBackdrop(data: Uint8ClampedArray, backdrop: Uint8ClampedArray) {
  for (let pixel = 0; pixel < data.length; pixel += 4) {
    const alpha = data[pixel + 3]! / 255
    for (let at = pixel; at < pixel + 3; at++) data[at] = data[at]! * alpha + backdrop[at]! * (1 - alpha)
    data[pixel + 3] = 255
  }
}

/** Pixels count as far as they are opaque. */
export function meanColorOfPixels(data: Uint8ClampedArray): Rgb | null {
  let red = 0
  let green = 0
  let blue = 0
  let weight = 0
  for (let at = 0; at < data.length; at += 4) {
    const alpha = data[at + 3]! / 255
    if (alpha < 0.05) continue
    red += data[at]! * alpha
    green += data[at + 1]! * alpha
    blue += data[at + 2]! * alpha
    weight += alpha
  }
  return weight > 0 ? [red / weight, green / weight, blue / weight] : null
}

/** `backdrop` is a canvas of the same size that shows through where this one is transparent. */
export function makeCanvasColorSampler(ctx: CanvasContext, backdrop?: CanvasContext | null): ColorSampler {
  return (x, y, width, height) => {
    const transform = ctx.getTransform()
    const corners = [x, x + width].flatMap((cornerX) =>
      [y, y + height].map((cornerY) => transform.transformPoint({ x: cornerX, y: cornerY })),
    )
    const [left, across] = pixelSpan(
      corners.map((corner) => corner.x),
      ctx.canvas.width,
    )
    const [top, down] = pixelSpan(
      corners.map((corner) => corner.y),
      ctx.canvas.height,
    )
    if (across < 1 || down < 1) return null
    try {
      const { data } = ctx.getImageData(left, top, across, down)
      if (backdrop) compositeOverBackdrop(data, backdrop.getImageData(left, top, across, down).data)
      return meanColorOfPixels(data)
    } catch {
      return null
    }
  }
}

function pixelSpan(positions: number[], limit: number): [start: number, length: number] {
  const start = Math.max(0, Math.floor(Math.min(...positions)))
  return [start, Math.min(limit, Math.ceil(Math.max(...positions))) - start]
}
