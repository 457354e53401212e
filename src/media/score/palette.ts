import { rgbTupleToHsl, type Rgb } from '#media/color.ts'
import type { Pixels } from '#media/pixels.ts'

/** Each hue ends below its number of degrees; after pink the circle is red again. */
const HUE_ENDS = [
  ['red', 18],
  ['orange', 45],
  ['yellow', 70],
  ['green', 160],
  ['cyan', 200],
  ['blue', 255],
  ['purple', 300],
  ['pink', 345],
] as const

type HueName = (typeof HUE_ENDS)[number][0]

/** What a picture's colours are like; all but `saturation`, a mean, are shares from 0 to 1. */
export interface Palette {
  /** Among the pixels that have a colour at all. */
  hues: Record<HueName, number>
  saturation: number
  warm: number
  cool: number
  /** The browns of crust and wood. */
  baked: number
  white: number
}

function describePixel(rgb: Rgb) {
  const [red, green, blue] = rgb
  const [hue, saturation, lightness] = rgbTupleToHsl(rgb)
  const brown = red > 70 && green > 40 && blue < 0.72 * red && hue >= 15 && hue <= 50
  return {
    hue: HUE_ENDS.find(([, end]) => hue < end)?.[0] ?? 'red',
    saturation,
    lightness,
    warm: red > green + 8 && red > blue,
    cool: blue > red && blue >= green,
    baked: brown && saturation > 0.15 && lightness < 0.55,
    white: lightness > 0.72 && saturation < 0.22,
  }
}

type Sample = ReturnType<typeof describePixel>

function shareOf(samples: Sample[], weigh: (sample: Sample) => boolean | number): number {
  return samples.reduce((sum, sample) => sum + Number(weigh(sample)), 0) / Math.max(1, samples.length)
}

export function measurePalette({ data, width, height }: Pixels): Palette {
  const step = Math.max(1, Math.floor(Math.max(width, height) / 80))
  const samples: Sample[] = []
  for (let y = 0; y < height; y += step) {
    for (let x = 0; x < width; x += step) {
      const at = (y * width + x) * 4
      const sample = describePixel([data[at]!, data[at + 1]!, data[at + 2]!])
      if (sample.lightness >= 0.08 && sample.lightness <= 0.94) samples.push(sample)
    }
  }
  const coloured = samples.filter((sample) => sample.saturation > 0.12)
  const hues = HUE_ENDS.map(([name]) => [name, shareOf(coloured, (sample) => sample.hue === name)])
  return {
    hues: Object.fromEntries(hues) as Palette['hues'],
    saturation: shareOf(samples, (sample) => sample.saturation),
    warm: shareOf(samples, (sample) => sample.warm),
    cool: shareOf(samples, (sample) => sample.cool),
    baked: shareOf(samples, (sample) => sample.baked),
    white: shareOf(samples, (sample) => sample.white),
  }
}
