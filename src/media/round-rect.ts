import type { CanvasContext } from './canvas.ts'

/** Begins a path with a rounded rectangle; older browsers get a plain one. */
export function traceRoundRect(
  ctx: CanvasContext,
  x: number,
  y: number,
  width: number,
  height: number,
  radius: number,
) {
  ctx.beginPath()
  if (radius > 0 && typeof ctx.roundRect === 'function') ctx.roundRect(x, y, width, height, radius)
  else ctx.rect(x, y, width, height)
}
