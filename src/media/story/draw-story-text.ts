/*
 * Draws a Story's line of text on a rounded plate. `setStoryLines` fixes the font and the line
 * breaks; `drawStoryText` sizes the plate from the measured lines, places it within the frame, and
 * paints the plate before the words.
 */
import type { CanvasContext } from '#media/canvas.ts'
import { clamp } from '#media/geometry.ts'
import { traceRoundRect } from '#media/round-rect.ts'
import {
  cleanStoryText,
  placeStoryPlate,
  STORY_TEXT_SAFE_ZONE,
  storyTextFontSize,
  storyTextStyle,
  wrapStoryTextLines,
  type StoryText,
} from './story-text.ts'

/** Sets the context's font and breaks a cleaned text into lines. The preview uses it too, so both break alike. */
export function setStoryLines(ctx: CanvasContext, frameWidth: number, text: string, font = 'sans-serif') {
  const fontSize = storyTextFontSize(frameWidth, text)
  const maxWidth = frameWidth * (1 - 2 * STORY_TEXT_SAFE_ZONE.side)
  ctx.font = `800 ${fontSize}px ${font}`
  const measure = (line: string) => ctx.measureText(line).width
  // Wraps one font size narrower than `maxWidth`, which leaves room for the plate's padding. The
  // font must be set before this, as `measure` reads it from the context.
  const lines = wrapStoryTextLines(text, maxWidth - fontSize, measure)
  return { fontSize, maxWidth, lines: lines.map((line) => ({ text: line, width: measure(line) })) }
}

export function drawStoryText(
  ctx: CanvasContext,
  width: number,
  height: number,
  story: StoryText,
  options: { font?: string; color?: string } = {},
) {
  const text = cleanStoryText(story.text)
  if (!text) return
  const style = storyTextStyle(story.tone, options.color)

  // Saved before `setStoryLines`, which changes the font, so that `restore` gives the caller back
  // its own font, shadow and alignment.
  ctx.save()
  const { fontSize, maxWidth, lines } = setStoryLines(ctx, width, text, options.font)
  const lineHeight = Math.round(1.22 * fontSize)
  const padY = 0.35 * fontSize
  const margin = (STORY_TEXT_SAFE_ZONE.side * width) / 2
  const textWidth = Math.max(...lines.map((line) => line.width))
  // Adds 0.6 of the font size on each side. The cap also keeps the upper limit of the clamp below
  // from falling under `margin`.
  const plateWidth = Math.min(textWidth + 1.2 * fontSize, width - 2 * margin)
  const plateHeight = lines.length * lineHeight + 2 * padY
  const centre = placeStoryPlate(story.x, story.y, plateHeight / height)
  // At either side the plate stops whole, so its text is never cut off.
  const left = clamp(centre.x * width - plateWidth / 2, margin, width - margin - plateWidth)
  const top = centre.y * height - plateHeight / 2

  // Filled before the shadow is set, so only the letters cast one.
  ctx.fillStyle = style.plate
  traceRoundRect(ctx, left, top, plateWidth, plateHeight, 0.45 * fontSize)
  ctx.fill()

  ctx.fillStyle = style.color
  ctx.shadowColor = style.shadow
  ctx.shadowBlur = 0.12 * fontSize
  ctx.textAlign = 'center'
  ctx.textBaseline = 'middle'
  lines.forEach((line, index) => {
    // Centred on the plate, not on `centre.x`, so the words follow when the clamp has moved the
    // plate. The half step puts each line's middle in its own row.
    ctx.fillText(line.text, left + plateWidth / 2, top + padY + lineHeight * (index + 0.5), maxWidth)
  })
  ctx.restore()
}
