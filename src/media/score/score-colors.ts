/*
 * Picks the text, bar and ring classes for a score by its tone: 80 is good, 60 neutral, 40 bad.
 */
import { scoreTone } from './image-score.ts'

const COLORS = {
  good: { number: 'text-ok', bar: 'bg-ok', ring: 'stroke-ok' },
  neutral: { number: 'text-ink', bar: 'bg-ink/60', ring: 'stroke-primary' },
  bad: { number: 'text-bad', bar: 'bg-bad', ring: 'stroke-bad' },
}

export function scoreColors(value: number) {
  return COLORS[scoreTone(value)]
}
