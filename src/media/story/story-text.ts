import { contrastRatio, parseHexColor, type Rgb } from '#media/color.ts'
import { clamp, finiteOr, type Point } from '#media/geometry.ts'
import { wrapWords } from '#media/wrap-words.ts'

/** The tone of the letters: `dark` stands on a light plate, `light` on a dark one. */
export type StoryTone = 'dark' | 'light'

/** The one line on a Story. `x` and `y` are the centre of its plate, as fractions of the frame. */
export interface StoryText extends Point {
  text: string
  tone?: StoryTone
}

/** Above and below this band Instagram lays its own controls over a Story. */
export const STORY_TEXT_SAFE_ZONE = { top: 0.14, bottom: 0.8, side: 0.08 } as const
export const DEFAULT_STORY_TEXT_POSITION: Readonly<Point> = { x: 0.5, y: 0.3 }
export const STORY_TEXT_MAX_LENGTH = 60

const MAX_WORDS = 8
const MAX_LINES = 3
const LONG_TEXT = 36

function cutToWholeWords(line: string): string {
  const next = line[STORY_TEXT_MAX_LENGTH]
  if (next === undefined) return line
  // Half an emoji would be drawn as a box.
  const cut = line.slice(0, STORY_TEXT_MAX_LENGTH).replace(/[\uD800-\uDBFF]$/, '')
  return next === ' ' ? cut : cut.replace(/\s+\S*$/, '')
}

/** What a person or the writer gave, as one short line without label, links, hashtags and quotes. */
export function cleanStoryText(value: unknown): string {
  const text = typeof value === 'string' || typeof value === 'number' ? String(value) : ''
  const firstLine = text.split(/[\r\n]/).find((line) => line.trim()) ?? ''
  const words = firstLine
    .trim()
    // The dotted and the dotless i do not pair up by themselves.
    .replace(/^(?:met[iİ]n|yaz[ıI]|text|başl[ıI]k)\s*:\s*/i, '')
    .replace(/https?:\/\/\S+/gi, '')
    .replace(/#[\p{L}\p{N}_]+/gu, '')
    .replace(/^["'“”‘’`*\s-]+|(?<!["'“”‘’`*\s])["'“”‘’`*\s]+$/g, '')
    .split(/\s+/)
  return cutToWholeWords(words.slice(0, MAX_WORDS).join(' '))
}

export function clampStoryTextPosition(x: number | undefined, y: number | undefined): Point {
  return {
    x: clamp(finiteOr(x, DEFAULT_STORY_TEXT_POSITION.x), 0.2, 0.8),
    y: clamp(finiteOr(y, DEFAULT_STORY_TEXT_POSITION.y), 0.18, 0.76),
  }
}

/** Like `clampStoryTextPosition`, and the whole plate stays in the safe band. All three are fractions of the frame. */
export function placeStoryPlate(x: number, y: number, plateHeight: number): Point {
  const centre = clampStoryTextPosition(x, y)
  const { top, bottom } = STORY_TEXT_SAFE_ZONE
  return { x: centre.x, y: clamp(centre.y, top + plateHeight / 2, bottom - plateHeight / 2) }
}

export function storyTextStyle(tone: StoryTone | undefined, color?: string) {
  return tone === 'dark'
    ? { color: color || '#141414', plate: 'rgba(255,255,255,0.62)', shadow: 'rgba(255,255,255,0.45)' }
    : { color: color || '#ffffff', plate: 'rgba(0,0,0,0.42)', shadow: 'rgba(0,0,0,0.45)' }
}

/** The brand layout's text colour where it can be read on the tone's plate; else none, and the tone's own holds. */
export function legibleStoryColor(tone: StoryTone | undefined, layoutTextColor: string | undefined) {
  const color = parseHexColor(layoutTextColor ?? '')
  const plate: Rgb = tone === 'dark' ? [255, 255, 255] : [0, 0, 0]
  return color && contrastRatio(color, plate) >= 4.5 ? layoutTextColor : undefined
}

export function storyTextFontSize(frameWidth: number, text: string): number {
  const size = Math.round(0.068 * frameWidth)
  return text.length > LONG_TEXT ? Math.round(size * 0.85) : size
}

/** A word wider than a line stands alone; what does not fit into three lines is dropped. */
export function wrapStoryTextLines(
  text: string,
  maxWidth: number,
  measure: (text: string) => number,
): string[] {
  return wrapWords(text.split(' '), maxWidth, measure).slice(0, MAX_LINES)
}
