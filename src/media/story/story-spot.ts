import type { FocusBox } from '#media/formats.ts'
import { clamp, type Point } from '#media/geometry.ts'
import { clampStoryTextPosition, placeStoryPlate, type StoryTone } from './story-text.ts'

export interface StorySpot extends Point {
  tone: StoryTone
}

const BAND_HEIGHT = 0.12
const FAVOURITE_ROW = 0.28
/** From the highest place that a line can have to the lowest: 0.18, 0.21 … 0.72, 0.76. */
const ROWS = [...Array.from({ length: 19 }, (_, index) => (18 + 3 * index) / 100), 0.76]
const COLUMNS = [
  { x: 0.5, w: 0.78, cost: 0 },
  { x: 0.36, w: 0.56, cost: 6 },
  { x: 0.64, w: 0.56, cost: 6 },
]
/** Between two neighbouring pixels of the small picture. The grain of wood or cloth is less. */
const OUTLINE = 16
/** In percent of a band's pixels. A ground may have a crease or a shadow. */
const MOST_DETAIL_OF_GROUND = 3
/** Faces, flowers and signs are in the upper half, and a foot is missed less. */
const UPPER_DETAIL = 1.5

function storyTextTone(meanGrey: number): StoryTone {
  return meanGrey > 150 ? 'dark' : 'light'
}

/** How bright a band is, and how many percent of it are outlines. */
function measureBand(grey: ArrayLike<number>, width: number, height: number, band: FocusBox) {
  const left = clamp(Math.floor(band.x * width), 0, width)
  const right = clamp(Math.ceil((band.x + band.w) * width), 0, width)
  const top = clamp(Math.floor(band.y * height), 0, height)
  const bottom = clamp(Math.ceil((band.y + band.h) * height), 0, height)
  const count = (right - left) * (bottom - top)
  if (count <= 0) return { mean: 128, detail: 0 }

  let sum = 0
  let outlines = 0
  for (let y = top; y < bottom; y++) {
    for (let x = left; x < right; x++) {
      const at = y * width + x
      const value = grey[at]!
      sum += value
      const across = x + 1 < right ? Math.abs(value - grey[at + 1]!) : 0
      const down = y + 1 < bottom ? Math.abs(value - grey[at + width]!) : 0
      if (Math.max(across, down) > OUTLINE) outlines++
    }
  }
  return { mean: sum / count, detail: (100 * outlines) / count }
}

function coveredShare(band: FocusBox, box: FocusBox): number {
  const across = Math.min(band.x + band.w, box.x + box.w) - Math.max(band.x, box.x)
  const down = Math.min(band.y + band.h, box.y + box.h) - Math.max(band.y, box.y)
  return (Math.max(0, across) * Math.max(0, down)) / (band.w * band.h)
}

/**
 * Where the ground of a small grey picture is free, rather high than low. A picture that is full has its line at the upper
 * or the lower end, wherever that hides less. What is `taken` stays clear as long as there is any other place.
 */
export function findStoryTextSpot(
  grey: ArrayLike<number>,
  width: number,
  height: number,
  avoid: readonly FocusBox[],
  taken: readonly FocusBox[] = [],
): StorySpot {
  const places = ROWS.flatMap((y) =>
    COLUMNS.map(({ x, w, cost }) => {
      const top = placeStoryPlate(x, y, BAND_HEIGHT).y - BAND_HEIGHT / 2
      const band = { x: x - w / 2, y: top, w, h: BAND_HEIGHT }
      const coveredOf = (boxes: readonly FocusBox[]) =>
        boxes.reduce((sum, box) => sum + coveredShare(band, box), 0)
      const { mean, detail } = measureBand(grey, width, height, band)
      const isGround = detail <= MOST_DETAIL_OF_GROUND && coveredOf(avoid) === 0
      const rank = detail + 25 * Math.abs(y - FAVOURITE_ROW) + cost
      return { x, y, mean, detail, isGround, rank, lost: coveredOf(taken) }
    }),
  )
  const leastLost = Math.min(...places.map(({ lost }) => lost))
  const open = places.filter(({ lost }) => lost === leastLost)
  const [free] = open.filter(({ isGround }) => isGround).toSorted((one, other) => one.rank - other.rank)

  const central = open.filter(({ x }) => x === COLUMNS[0]!.x)
  const [highest, lowest] = [central[0] ?? open[0]!, central.at(-1) ?? open.at(-1)!]
  const end = UPPER_DETAIL * highest.detail <= lowest.detail ? highest : lowest
  const { x, y, mean } = free ?? end
  return { ...clampStoryTextPosition(x, y), tone: storyTextTone(mean) }
}
