import { luma } from '#media/color.ts'
import { clamp } from '#media/geometry.ts'
import type { Pixels } from '#media/pixels.ts'

/** Gains that pull a colour cast a little towards grey, judged on about a thousand pixels. */
function balanceGains(data: Uint8ClampedArray) {
  const stride = 4 * Math.max(1, Math.floor(data.length / 4000))
  const channelMean = (channel: number) => {
    let sum = 0
    for (let at = channel; at < data.length; at += stride) sum += data[at]!
    return sum / Math.ceil(data.length / stride)
  }
  const [red, green, blue] = [channelMean(0), channelMean(1), channelMean(2)]
  const gain = (mean: number) => 1 + clamp(((red + green + blue) / 3 - mean) / 255, -0.04, 0.04)
  return { red: gain(red), green: gain(green), blue: gain(blue) }
}

/** Lifts shadows and holds highlights back. */
function toneShift(brightness: number): number {
  if (brightness < 128) return (1 - brightness / 128) * 14
  return brightness > 210 ? (210 - brightness) * 0.12 : 0
}

/** Balance, contrast, tones and vibrance, in place. Values are rounded and held only when stored. */
export function adjustColours({ data }: Pixels) {
  const gains = balanceGains(data)
  for (let at = 0; at < data.length; at += 4) {
    let red = (data[at]! * gains.red - 128) * 1.14 + 128
    let green = (data[at + 1]! * gains.green - 128) * 1.14 + 128
    let blue = (data[at + 2]! * gains.blue - 128) * 1.14 + 128

    const shift = toneShift(luma(red, green, blue))
    red += shift
    green += shift
    blue += shift

    // Pale pixels gain twice as much colour as vivid ones.
    const top = Math.max(red, green, blue)
    const saturation = top <= 1 ? 0 : (top - Math.min(red, green, blue)) / top
    const vibrance = 0.22 * (1 - saturation * 0.5)
    const mean = (red + green + blue) / 3
    data[at] = red + (red - mean) * vibrance
    data[at + 1] = green + (green - mean) * vibrance
    data[at + 2] = blue + (blue - mean) * vibrance
  }
}

/** All that a photo gets before it is posted, in place. */
export function autoAdjustImage(pixels: Pixels) {
  adjustColours(pixels)
  sharpenImage(pixels, 0.26)
}

/** An unsharp mask, in place. The outermost pixels stay as they are. */
export function sharpenImage({ data, width, height }: Pixels, amount: number) {
  const before = data.slice()
  const row = width * 4
  for (let y = 1; y < height - 1; y++) {
    for (let pixel = y * row + 4; pixel < (y + 1) * row - 4; pixel += 4) {
      for (let at = pixel; at < pixel + 3; at++) {
        const centre = before[at]!
        const blur =
          (before[at - row]! + before[at + row]! + before[at - 4]! + before[at + 4]! + 4 * centre) / 8
        data[at] = centre + amount * (centre - blur)
      }
    }
  }
}
