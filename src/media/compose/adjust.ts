import { luma } from '#media/color.ts'
import { clamp } from '#media/geometry.ts'
import type { Pixels } from '#media/pixels.ts'

/** Only pale pixels tell the colour of the light: any other is the product's own. */
const isPale = (top: number, bottom: number) => top >= 90 && top - bottom <= 0.15 * top
const WHITE_FROM = 250
const ENOUGH_PALE = 0.04
/** On a white ground, such as a cut-out's, there is no cast to ease. */
const WHITE_GROUND = 0.1

/** Gains that pull a colour cast a little towards grey, judged on the pale ones of about a thousand pixels. */
function balanceGains(data: Uint8ClampedArray) {
  const stride = 4 * Math.max(1, Math.floor(data.length / 4000))
  const count = Math.ceil(data.length / stride)
  let [red, green, blue, pale, white] = [0, 0, 0, 0, 0]
  for (let at = 0; at < data.length; at += stride) {
    const [r, g, b] = [data[at]!, data[at + 1]!, data[at + 2]!]
    const bottom = Math.min(r, g, b)
    if (!isPale(Math.max(r, g, b), bottom)) continue
    red += r
    green += g
    blue += b
    pale++
    if (bottom >= WHITE_FROM) white++
  }
  const tells = pale >= ENOUGH_PALE * count && white < WHITE_GROUND * count
  const grey = (red + green + blue) / 3
  const gain = (sum: number) => (tells ? 1 + clamp((grey - sum) / pale / 255, -0.04, 0.04) : 1)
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
