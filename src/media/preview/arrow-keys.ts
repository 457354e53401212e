import type { KeyboardEvent } from 'react'
import type { Point } from '#media/geometry.ts'

const STEP = 0.03
const STEPS: Partial<Record<string, Point>> = {
  ArrowLeft: { x: -STEP, y: 0 },
  ArrowRight: { x: STEP, y: 0 },
  ArrowUp: { x: 0, y: -STEP },
  ArrowDown: { x: 0, y: STEP },
}

/** Where an arrow key takes a point of the preview, in fractions of the frame; the page does not scroll. */
export function moveByArrow(event: KeyboardEvent, from: Point): Point | null {
  const step = STEPS[event.key]
  if (!step) return null
  event.preventDefault()
  return { x: from.x + step.x, y: from.y + step.y }
}
