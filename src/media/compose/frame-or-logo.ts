/** Of the small copy by which a picture is told from another. */
export const PROBE_SIDE = 64

/** Parts of a picture, as fractions of it: left, top, right and bottom. */
const MIDDLE = [0.25, 0.25, 0.75, 0.62]
const UPPER_CORNERS = [
  [0, 0, 0.125, 0.125],
  [0.875, 0, 1, 0.125],
]
const LOWER_CORNERS = [
  [0, 0.875, 0.125, 1],
  [0.875, 0.875, 1, 1],
]
const SIDES = [
  [0.4, 0, 0.6, 0.25],
  [0.4, 0.75, 0.6, 1],
  [0, 0.4, 0.25, 0.6],
  [0.75, 0.4, 1, 0.6],
]
const SOME_DUST = 0.03

/**
 * A frame is drawn at its edges and empty in the middle. So is a ring, which is a logo: it leaves the corners free, at
 * least on the side where no name stands.
 */
export function isFrame(alpha: Uint8ClampedArray): boolean {
  // What is much fainter than the rest is a shade. A logo may be faint as a whole.
  const ink = 0.6 * Math.max(...alpha)
  const shareIn = ([left, top, right, bottom]: number[]) => {
    const part = alpha.filter((_, at) => {
      const [x, y] = [
        ((at % PROBE_SIDE) + 0.5) / PROBE_SIDE,
        (Math.floor(at / PROBE_SIDE) + 0.5) / PROBE_SIDE,
      ]
      return x > left! && x < right! && y > top! && y < bottom!
    })
    return part.filter((value) => value >= ink).length / part.length
  }
  if (shareIn(MIDDLE) > SOME_DUST) return false
  const isDrawn = (part: number[]) => shareIn(part) > 0
  return (UPPER_CORNERS.some(isDrawn) && LOWER_CORNERS.some(isDrawn)) || !SIDES.every(isDrawn)
}
