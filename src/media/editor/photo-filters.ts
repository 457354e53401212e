/*
 * Keeps each filter as a list of steps and renders it in two ways: as CSS text for an element, and
 * as arithmetic on pixels. Both read the same list in the same order, so a changed step reaches
 * both. For pixels, a step becomes a 3 by 3 matrix and, for contrast, a shift; transparency is
 * left alone.
 */
import type { Pixels } from '#media/pixels.ts'

/** A filter function of CSS and its amount. A hue is turned by degrees. */
type Step = readonly ['brightness' | 'contrast' | 'saturate' | 'grayscale' | 'sepia' | 'hue-rotate', number]

// prettier-ignore
export const PHOTO_FILTERS = [
  { id: 'none', tr: 'Yok', en: 'None', steps: [] },
  { id: 'bright', tr: 'Aydınlık', en: 'Bright', steps: [['brightness', 1.12], ['contrast', 1.05]] },
  { id: 'warm', tr: 'Sıcak', en: 'Warm', steps: [['sepia', 0.25], ['saturate', 1.2], ['brightness', 1.04]] },
  { id: 'cool', tr: 'Serin', en: 'Cool', steps: [['hue-rotate', -12], ['saturate', 1.1]] },
  { id: 'vivid', tr: 'Canlı', en: 'Vivid', steps: [['saturate', 1.45], ['contrast', 1.08]] },
  { id: 'bw', tr: 'Siyah beyaz', en: 'Black & white', steps: [['grayscale', 1], ['contrast', 1.1]] },
  { id: 'soft', tr: 'Yumuşak', en: 'Soft', steps: [['contrast', 0.92], ['brightness', 1.06], ['saturate', 0.9]] },
] as const

export type PhotoFilterId = (typeof PHOTO_FILTERS)[number]['id']

function stepsOf(filter: PhotoFilterId): readonly Step[] {
  // An id that is not in the list gives no steps, and the photo stays as it is.
  return PHOTO_FILTERS.find(({ id }) => id === filter)?.steps ?? []
}

/** For an element that shows the filter. */
export function cssFilterOf(filter: PhotoFilterId): string {
  const functions = stepsOf(filter).map(
    ([name, amount]) => `${name}(${amount}${name === 'hue-rotate' ? 'deg' : ''})`,
  )
  // Without steps the joined text is empty, and CSS needs the word `none` there.
  return functions.join(' ') || 'none'
}

// The colour matrices of the Filter Effects standard, row by row.
const SAME = [1, 0, 0, 0, 1, 0, 0, 0, 1]
/**
 * Each row adds up to 1, so a grey keeps its brightness.
 */
const GREY = [0.213, 0.715, 0.072, 0.213, 0.715, 0.072, 0.213, 0.715, 0.072]
const SEPIA = [0.393, 0.769, 0.189, 0.349, 0.686, 0.168, 0.272, 0.534, 0.131]
/**
 * The part of a hue turn that grows with the sine. Each row adds up to 0, so greys do not shift.
 */
const QUARTER_TURN = [-0.213, -0.715, 0.928, 0.143, 0.14, -0.283, -0.787, 0.715, 0.072]

/**
 * A share above 1 goes past `to`: a saturation of 1.45 takes the first factor from 0.213 to about
 * 1.354, beyond the 1 of `SAME`.
 */
const blend = (from: number[], to: number[], share: number) =>
  from.map((value, index) => value + (to[index]! - value) * share)

function matrixOf([name, amount]: Step): number[] {
  if (name === 'saturate') return blend(GREY, SAME, amount)
  if (name === 'grayscale') return blend(SAME, GREY, amount)
  if (name === 'sepia') return blend(SAME, SEPIA, amount)
  // Brightness and contrast both scale the channels. What else contrast needs is added in
  // `applyFilter`.
  if (name !== 'hue-rotate') return SAME.map((value) => value * amount)
  const angle = (amount * Math.PI) / 180
  return blend(GREY, SAME, Math.cos(angle)).map(
    (value, index) => value + QUARTER_TURN[index]! * Math.sin(angle),
  )
}

/** What `cssFilterOf` shows, done to the pixels in place: Safari's canvas has no filters. */
export function applyFilter({ data }: Pixels, filter: PhotoFilterId): void {
  // A step is finished on the whole picture before the next begins, and storing clamps to 0 to
  // 255. The order therefore counts: 230 brightened by 1.12 is 255, not 257.6, when the contrast
  // follows.
  for (const step of stepsOf(filter)) {
    const matrix = Float64Array.from(matrixOf(step))
    // Keeps the middle grey in place. At 1.1 the shift is -12.75, so 127.5 stays and 200 becomes
    // 207.25 before rounding.
    const shift = step[0] === 'contrast' ? (255 * (1 - step[1])) / 2 : 0
    for (let at = 0; at < data.length; at += 4) {
      // The three values are read before any is overwritten, as each result needs them all.
      const red = data[at]!
      const green = data[at + 1]!
      const blue = data[at + 2]!
      data[at] = matrix[0]! * red + matrix[1]! * green + matrix[2]! * blue + shift
      data[at + 1] = matrix[3]! * red + matrix[4]! * green + matrix[5]! * blue + shift
      data[at + 2] = matrix[6]! * red + matrix[7]! * green + matrix[8]! * blue + shift
    }
  }
}
