import type { FocusBox } from '#media/formats.ts'
import { clamp, type Point } from '#media/geometry.ts'
import { clampStoryTextPosition, type StoryTone } from './story-text.ts'

export interface StorySpot extends Point {
  tone: StoryTone
}

const BAND_HEIGHT = 0.12
const FAVOURITE_ROW = 0.28
/** The centres of all bands that fit into the safe zone: 0.21, 0.24 … 0.72. */
const ROWS = Array.from({ length: 18 }, (_, index) => (21 + 3 * index) / 100)
const COLUMNS = [
  { x: 0.5, w: 0.78, cost: 0 },
  { x: 0.36, w: 0.56, cost: 6 },
  { x: 0.64, w: 0.56, cost: 6 },
]

function storyTextTone(meanGrey: number): StoryTone {
  return meanGrey > 150 ? 'dark' : 'light'
}

function measureBand(grey: ArrayLike<number>, width: number, height: number, band: FocusBox) {
  const left = clamp(Math.floor(band.x * width), 0, width)
  const right = clamp(Math.ceil((band.x + band.w) * width), 0, width)
  const top = clamp(Math.floor(band.y * height), 0, height)
  const bottom = clamp(Math.ceil((band.y + band.h) * height), 0, height)
  const count = (right - left) * (bottom - top)
  if (count <= 0) return { mean: 128, busy: 999 }

  let sum = 0
  let squares = 0
  let edges = 0
  for (let y = top; y < bottom; y++) {
    for (let x = left; x < right; x++) {
      const at = y * width + x
      const value = grey[at]!
      sum += value
      squares += value * value
      if (x + 1 < right) edges += Math.abs(value - grey[at + 1]!)
      if (y + 1 < bottom) edges += Math.abs(value - grey[at + width]!)
    }
  }
  const mean = sum / count
  return { mean, busy: Math.sqrt(Math.max(0, squares / count - mean * mean)) + (2 * edges) / count }
}

function coveredShare(band: FocusBox, box: FocusBox): number {
  const across = Math.min(band.x + band.w, box.x + box.w) - Math.max(band.x, box.x)
  const down = Math.min(band.y + band.h, box.y + box.h) - Math.max(band.y, box.y)
  return (Math.max(0, across) * Math.max(0, down)) / (band.w * band.h)
}

/**
 * The calmest band of a small grey picture, rather high than low. It may have to touch what it should avoid, and hides
 * nothing in the places that are taken as long as there is any other.
 */
export function findStoryTextSpot(
  grey: ArrayLike<number>,
  width: number,
  height: number,
  avoid: readonly FocusBox[],
  taken: readonly FocusBox[] = [],
): StorySpot {
  const candidates = ROWS.flatMap((y) =>
    COLUMNS.map(({ x, w, cost }) => {
      const band = { x: x - w / 2, y: y - BAND_HEIGHT / 2, w, h: BAND_HEIGHT }
      const { mean, busy } = measureBand(grey, width, height, band)
      const coveredOf = (boxes: readonly FocusBox[]) =>
        boxes.reduce((sum, box) => sum + coveredShare(band, box), 0)
      const hidden = 400 * coveredOf(avoid) + 10_000 * coveredOf(taken)
      return { x, y, mean, cost: busy + hidden + 25 * Math.abs(y - FAVOURITE_ROW) + cost }
    }),
  )
  const best = candidates.reduce((winner, next) => (next.cost < winner.cost ? next : winner))
  return { ...clampStoryTextPosition(best.x, best.y), tone: storyTextTone(best.mean) }
}
