/*
 * Draws the marks where `placeMarks` puts them, and answers with their boxes so that a caller
 * knows what is covered. `loadAndDrawMarks` is the way in when the logo is still an address: it
 * loads the picture, draws, and then releases it. Placing comes before drawing, because the text's
 * size and lines depend on where the other marks stand.
 */
import type { CanvasContext } from '#media/canvas.ts'
import type { Rect } from '#media/geometry.ts'
import { loadPicture, releasePicture, type Picture } from '#media/load-image.ts'
import type { PhotoMarks } from './photo-edit.ts'
import { placeMarks } from './place-marks.ts'

const fontOf = (weight: number, size: number) => `${weight} ${size}px system-ui, sans-serif`

/** Logo, watermark and text, drawn over everything else and clear of the layout. Says where they stand. */
export function drawMarks(
  ctx: CanvasContext,
  opening: Rect,
  logo: Picture | null,
  marks: PhotoMarks,
): Rect[] {
  // The font has to be set before each measurement, since the placing tries several sizes.
  const placed = placeMarks(ctx.canvas, opening, logo, marks, (text, fontSize) => {
    ctx.font = fontOf(700, fontSize)
    return ctx.measureText(text).width
  })
  ctx.save()
  if (logo && placed.logo) {
    const { x, y, width, height } = placed.logo
    ctx.globalAlpha = 0.92
    ctx.drawImage(logo, x, y, width, height)
    ctx.globalAlpha = 1
  }
  ctx.textBaseline = 'middle'
  if (placed.mark) {
    const { x, y, width, height, fontSize, lines } = placed.mark
    ctx.font = fontOf(600, fontSize)
    ctx.fillStyle = 'rgba(255,255,255,0.78)'
    ctx.shadowColor = 'rgba(0,0,0,0.35)'
    ctx.shadowBlur = 4
    ctx.textAlign = 'right'
    // The box was measured in weight 700 and the letters are drawn in 600. Aligned to the right,
    // they still end at the box's edge.
    ctx.fillText(lines[0]!, x + width, y + height / 2)
  }
  if (placed.text) {
    const { x, y, width, height, fontSize, lines } = placed.text
    ctx.font = fontOf(700, fontSize)
    ctx.fillStyle = marks.textDark ? '#111' : '#fff'
    ctx.shadowColor = marks.textDark ? 'rgba(255,255,255,0.6)' : 'rgba(0,0,0,0.55)'
    ctx.shadowBlur = 8
    ctx.textAlign = 'center'
    // Each line is centred in its equal part of the box: two lines stand at a quarter and three
    // quarters of the height.
    lines.forEach((line, index) =>
      ctx.fillText(line, x + width / 2, y + ((index + 0.5) * height) / lines.length),
    )
  }
  ctx.restore()
  return [placed.logo, placed.mark, placed.text].filter((place) => place !== undefined)
}

/** A logo that cannot be read is left out, and the answer says so. */
export async function loadAndDrawMarks(ctx: CanvasContext, opening: Rect, marks: PhotoMarks) {
  const logo = marks.logo ? await loadPicture(marks.logo).catch(() => null) : null
  const places = drawMarks(ctx, opening, logo, marks)
  // The picture must last until it is drawn, so it is released after that.
  releasePicture(logo)
  return { places, unreadLogo: logo ? '' : marks.logo }
}
