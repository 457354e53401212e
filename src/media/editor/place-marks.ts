/*
 * Works out boxes for the marks inside the opening and draws nothing. The logo takes its corner
 * first, the watermark goes to the lower right or above a logo that is in its way, and the text
 * comes last and fits itself around both. For the text, each font size yields candidates at
 * several heights and widths, and the nearest to the wished height that fits wins.
 */
import type { Size } from '#media/formats.ts'
import { clamp, type Rect } from '#media/geometry.ts'
import { layoutScale } from '#media/templates/marks.ts'
import { wrapWords } from '#media/wrap-words.ts'
import { EDITOR_TEXT_MAX, WATERMARK_MAX, type PhotoMarks } from './photo-edit.ts'

const MAX_LINES = 4
const LINE_HEIGHT = 1.2
/** A text that finds no room is set smaller, down to this share of its size. Only then are lines left out. */
const SMALLEST = 0.4

/** The width of a text in bold letters of this size. */
export type Measure = (text: string, fontSize: number) => number

interface PlacedText extends Rect {
  fontSize: number
  lines: string[]
}

interface PlacedMarks {
  logo?: Rect
  mark?: PlacedText
  text?: PlacedText
}

/**
 * Boxes exactly `gap` apart do not meet. Callers pass half the gap they place by, which leaves
 * room for rounding.
 */
const meet = (one: Rect, other: Rect, gap: number) =>
  one.x < other.x + other.width + gap &&
  other.x < one.x + one.width + gap &&
  one.y < other.y + other.height + gap &&
  other.y < one.y + one.height + gap

/** Logo, watermark and text, each where it was wished as far as the opening and the others leave room. */
export function placeMarks(
  frame: Size,
  opening: Rect,
  logo: Size | null,
  marks: PhotoMarks,
  measure: Measure,
): PlacedMarks {
  const unit = 1080 * layoutScale(frame)
  const margin = Math.round(Math.min(frame.width, frame.height) * 0.04)
  const gap = margin / 4
  const right = opening.x + opening.width - margin
  const bottom = opening.y + opening.height - margin
  const placed: PlacedMarks = {}

  const mark = marks.mark.trim().slice(0, WATERMARK_MAX)
  const markSize = Math.max(12, Math.round(unit * 0.028))
  const markHeight = mark ? LINE_HEIGHT * markSize : 0

  if (logo) {
    const wished = Math.min(unit * marks.logoSize, opening.width - 2 * margin)
    // Keeps a strip free for the watermark. A logo at the top then ends a gap above it, and one at
    // the bottom leaves room for it on top.
    const highest = opening.height - 2 * margin - markHeight - gap
    const height = Math.min((logo.height / logo.width) * wished, highest)
    // Taken from the final height, so a logo that was held down keeps its proportions.
    const width = (logo.width / logo.height) * height
    const x = marks.logoCorner.endsWith('l') ? opening.x + margin : right - width
    const y = marks.logoCorner.startsWith('t') ? opening.y + margin : bottom - height
    placed.logo = { x, y, width, height }
  }

  if (mark) {
    const width = measure(mark, markSize)
    const place = { x: right - width, y: bottom - markHeight, width, height: markHeight }
    if (placed.logo && meet(place, placed.logo, gap / 2)) place.y = placed.logo.y - gap - markHeight
    placed.mark = { ...place, fontSize: markSize, lines: [mark] }
  }

  const text = marks.text.trim().slice(0, EDITOR_TEXT_MAX)
  if (!text) return placed
  const others = [placed.logo, placed.mark].filter((one) => one !== undefined)
  const largest = Math.max(16, Math.round(unit * 0.07))

  /** The text between two edges, as near to its wished height as the others allow. */
  function setText(fontSize: number, start: number, end: number) {
    // The box gets four lines at most, but `fits` looks at the full count, so a candidate that
    // would lose words is refused.
    const allLines = wrapWords(text.split(/\s+/), end - start, (line) => measure(line, fontSize))
    const lines = allLines.slice(0, MAX_LINES)
    const width = Math.max(...lines.map((line) => measure(line, fontSize)))
    const height = lines.length * LINE_HEIGHT * fontSize
    const room = opening.height - height
    const wished = opening.y + { top: 2 * margin, center: room / 2, bottom: room - 2 * margin }[marks.textPos]
    // Centred in the frame, not in the opening, and moved just as far as the edges demand. The
    // inner maximum keeps the upper limit from falling below `start` when the text is too wide.
    const x = clamp((frame.width - width) / 2, start, Math.max(start, end - width))
    // The wished height comes first, which the last resort below relies on. Then come the places
    // right above and right below each other mark.
    const heights = [wished, ...others.flatMap((one) => [one.y - height - gap, one.y + one.height + gap])]
    return heights.map((y) => ({
      place: { x, y, width, height, fontSize, lines },
      distance: Math.abs(y - wished),
      fits:
        allLines.length <= MAX_LINES &&
        y >= opening.y + margin &&
        y + height <= bottom &&
        width <= end - start &&
        !others.some((one) => meet({ x, y, width, height }, one, gap / 2)),
    }))
  }

  const [start, end] = [opening.x + 2 * margin, right - margin]
  // Rounding down makes each round smaller. From 76 it tries 68, 61, 54, 48, 43, 38 and 34, and
  // stops at 30, below the limit of 30.4.
  for (let fontSize = largest; fontSize > largest * SMALLEST; fontSize = Math.floor(fontSize * 0.9)) {
    // The columns left and right of each mark. One without width is harmless, as no text fits it.
    const beside = others.flatMap((one) => [
      ...setText(fontSize, start, one.x - gap),
      ...setText(fontSize, one.x + one.width + gap, end),
    ])
    // Sorting keeps the order of equals, so the full width wins over a column at the same
    // distance. Moving the text is tried before making it smaller.
    const [nearest] = [...setText(fontSize, start, end), ...beside]
      .filter(({ fits }) => fits)
      .toSorted((one, other) => one.distance - other.distance)
    if (nearest) return { ...placed, text: nearest.place }
  }
  // Nothing fitted at any size: the text takes its wished height in full size, whatever stands
  // there.
  return { ...placed, text: setText(largest, start, end)[0]!.place }
}
