import { textAt, viewOf } from './bytes.ts'
import { boxesIn, propertiesIn } from './heif-boxes.ts'

/** Decoded RGBA pixels, with what is needed to show them rightly. */
export interface DecodedPixels {
  data: Uint8ClampedArray<ArrayBuffer>
  width: number
  height: number
  colorSpace: PredefinedColorSpace
  /** As in EXIF: 1 is upright. */
  orientation?: number
}

/** Our decoders hold a picture in memory several times over; beyond this no phone would survive it. */
export const MAX_DECODED_PIXELS = 128_000_000

const PROFILE_TAG_TABLE = 132
const PROFILE_TAG_LENGTH = 12
const P3_PRIMARIES = 12

/** Knows Display P3 by its red, whose X is 0.515; that of sRGB is 0.436, that of wider spaces above 0.6. */
export function isDisplayP3Profile(profile: Uint8Array): boolean {
  if (profile.length < PROFILE_TAG_TABLE) return false
  const view = viewOf(profile)
  const tableEnd = PROFILE_TAG_TABLE + view.getUint32(PROFILE_TAG_TABLE - 4) * PROFILE_TAG_LENGTH
  const lastTag = Math.min(tableEnd, profile.length) - PROFILE_TAG_LENGTH
  for (let tag = PROFILE_TAG_TABLE; tag <= lastTag; tag += PROFILE_TAG_LENGTH) {
    if (textAt(profile, tag, 4) !== 'rXYZ') continue
    const at = view.getUint32(tag + 4) + 8
    const redX = at + 4 <= profile.length ? view.getInt32(at) / 65_536 : 0
    return redX >= 0.48 && redX <= 0.55
  }
  return false
}

export function heifColorSpace(file: Uint8Array): PredefinedColorSpace {
  const colours = propertiesIn(file).flatMap((list) => boxesIn(list, 'colr'))
  const isP3 = (colour: Uint8Array) =>
    textAt(colour, 0, 4) === 'nclx' ? colour[5] === P3_PRIMARIES : isDisplayP3Profile(colour.subarray(4))
  return colours.some(isP3) ? 'display-p3' : 'srgb'
}

/** Red, green and blue of coated paper under: no ink, C, M, C+M, Y, C+Y, M+Y, all three. */
const INKS = [
  [255, 0, 236, 46, 255, 0, 237, 54],
  [255, 174, 0, 49, 242, 166, 28, 54],
  [255, 239, 140, 146, 0, 81, 36, 57],
] as const
const BLACK_INK_COVER = 0.87

/**
 * Turns C, M, Y, K into R, G, B, A in place, by mixing the colours that real inks have. A printer's grey holds
 * more cyan than magenta and yellow; taking the inks for pure opposites of red, green and blue would tint it.
 */
export function inksToRgba(pixels: Uint8ClampedArray): void {
  const mix = (from: number, to: number, share: number) => from + (to - from) * share
  for (let at = 0; at < pixels.length; at += 4) {
    const c = pixels[at]! / 255
    const m = pixels[at + 1]! / 255
    const y = pixels[at + 2]! / 255
    const light = 1 - (BLACK_INK_COVER * pixels[at + 3]!) / 255
    for (let channel = 0; channel < 3; channel++) {
      const ink = INKS[channel]!
      const withoutYellow = mix(mix(ink[0], ink[1], c), mix(ink[2], ink[3], c), m)
      const withYellow = mix(mix(ink[4], ink[5], c), mix(ink[6], ink[7], c), m)
      pixels[at + channel] = mix(withoutYellow, withYellow, y) * light
    }
    pixels[at + 3] = 255
  }
}
