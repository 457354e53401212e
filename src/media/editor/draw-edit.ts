/*
 * Draws the logo, watermark and text of an edit onto a canvas, with sizes taken from the canvas
 * itself. `drawMarks` settles the shared margin and calls one helper for each mark that is
 * present, so a later mark lies over an earlier one. The helpers leave their font, shadow and
 * alignment set, and the save and restore around them give the caller its own state back.
 */
import type { CanvasContext } from '#media/canvas.ts'
import { fitToLongEdge, type Size } from '#media/formats.ts'
import type { Picture } from '#media/load-image.ts'
import { wrapWords } from '#media/wrap-words.ts'
import { cropRectOf, EDITOR_TEXT_MAX, WATERMARK_MAX, type PhotoEdit } from './photo-edit.ts'

const FACE = 'system-ui, sans-serif'
const MAX_LINES = 4

/** A crop is never enlarged. */
export function editedSize(photo: Size, edit: PhotoEdit, maxEdge: number): Size {
  const { w, h } = cropRectOf(photo, edit)
  return fitToLongEdge(w, h, maxEdge)
}

export function wrapEditorText(
  ctx: Pick<CanvasContext, 'measureText'>,
  text: string,
  maxWidth: number,
): string[] {
  // The width is measured in whatever font the context has at that moment, so the font must be set
  // before the call. Line breaks in the text count as plain spaces, and what goes beyond the
  // fourth line is dropped.
  return wrapWords(text.trim().split(/\s+/), maxWidth, (line) => ctx.measureText(line).width).slice(
    0,
    MAX_LINES,
  )
}

function drawLogo(ctx: CanvasContext, logo: Picture, { logoSize, logoCorner }: PhotoEdit, margin: number) {
  const width = Math.round(ctx.canvas.width * logoSize)
  const height = Math.round((logo.height / logo.width) * width)
  // The first letter of the corner is top or bottom, the second left or right.
  const x = logoCorner.endsWith('l') ? margin : ctx.canvas.width - width - margin
  const y = logoCorner.startsWith('t') ? margin : ctx.canvas.height - height - margin
  ctx.globalAlpha = 0.92
  ctx.drawImage(logo, x, y, width, height)
  // The watermark and the text are drawn in the same saved state and would otherwise be paler too.
  ctx.globalAlpha = 1
}

function drawWatermark(ctx: CanvasContext, mark: string, margin: number, lift: number) {
  const { width, height } = ctx.canvas
  ctx.font = `600 ${Math.max(12, Math.round(width * 0.028))}px ${FACE}`
  ctx.fillStyle = 'rgba(255,255,255,0.78)'
  ctx.shadowColor = 'rgba(0,0,0,0.35)'
  ctx.shadowBlur = 4
  ctx.textAlign = 'right'
  ctx.textBaseline = 'bottom'
  ctx.fillText(mark.trim().slice(0, WATERMARK_MAX), width - margin, height - margin - lift)
}

function drawText(ctx: CanvasContext, { text, textPos, textDark }: PhotoEdit, margin: number) {
  const { width, height } = ctx.canvas
  const size = Math.max(16, Math.round(width * 0.07))
  ctx.font = `700 ${size}px ${FACE}`
  ctx.fillStyle = textDark ? '#111' : '#fff'
  ctx.shadowColor = textDark ? 'rgba(255,255,255,0.6)' : 'rgba(0,0,0,0.55)'
  ctx.shadowBlur = 8
  ctx.textAlign = 'center'
  ctx.textBaseline = 'middle'
  // Needs the font that was set above. Two margins stay free on each side.
  const lines = wrapEditorText(ctx, text.trim().slice(0, EDITOR_TEXT_MAX), width - 4 * margin)
  const lineHeight = 1.2 * size
  const room = height - lines.length * lineHeight
  // On a 1080 by 1080 canvas the margin is 43 and the size 76, so two lines take 182.4. At the
  // bottom the block then starts at 1080 - 182.4 - 86 = 811.6.
  const top = { top: 2 * margin, center: room / 2, bottom: room - 2 * margin }[textPos]
  // The baseline is the middle of a line, hence the half: the first line of that example is
  // centred at 857.2.
  lines.forEach((line, index) => ctx.fillText(line, width / 2, top + (index + 0.5) * lineHeight))
}

/** Logo, watermark and text: all that the filter leaves alone. */
export function drawMarks(ctx: CanvasContext, logo: Picture | null, edit: PhotoEdit): void {
  const { width, height } = ctx.canvas
  const margin = Math.round(Math.min(width, height) * 0.04)
  const lift = logo && edit.logoCorner === 'br' ? Math.round(width * edit.logoSize) : 0
  ctx.save()
  if (logo) drawLogo(ctx, logo, edit, margin)
  if (edit.mark.trim()) drawWatermark(ctx, edit.mark, margin, lift)
  if (edit.text.trim()) drawText(ctx, edit, margin)
  ctx.restore()
}
