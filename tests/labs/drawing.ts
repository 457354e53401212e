/*
 * Gathers the media functions that draw, compress and score pictures, and adds what is needed to
 * check their results: striped test pictures and an inspector that turns pixels into colour names.
 * The inspector draws a picture once onto a canvas of its own, and both of its readers sample that
 * canvas through the same naming.
 */
import type { Rgb } from '#media/color.ts'
import { runMediaJob } from '#media/worker/client.ts'
import type { JobInput } from '#media/worker/jobs.ts'

export { compressAvatar, compressChatPhoto, compressPngOverlay } from '#media/compress.ts'
export { processPostImage, renderTransparentFrame } from '#media/process.ts'
export { makeSampleOverlays } from '#media/samples/sample-overlays.ts'
export { loadSamplePhoto } from '#media/samples/sample-photo.ts'
export { scoreImageUrl } from '#media/score/score-image.ts'
export { analyzeStoryFrame } from '#media/story/analyze-story-frame.ts'
export { renderTemplateOverlay } from '#media/templates/overlay.ts'

/** A PNG of upright stripes, one for each colour. */
export function stripes(width: number, height: number, ...colors: string[]): string {
  const ctx = Object.assign(document.createElement('canvas'), { width, height }).getContext('2d')!
  colors.forEach((color, index) => {
    ctx.fillStyle = color
    // Four colours on 200 pixels begin at 0, 50, 100 and 150. If the width does not divide evenly,
    // the pixels at the seams blend two colours.
    ctx.fillRect((index * width) / colors.length, 0, width / colors.length, height)
  })
  return ctx.canvas.toDataURL()
}

const PAINTS: Record<string, Rgb> = {
  black: [0, 0, 0],
  white: [255, 255, 255],
  red: [255, 0, 0],
  lime: [0, 255, 0],
  blue: [0, 0, 255],
}

/**
 * Alpha is judged before colour, so a half transparent red is 'faint' and not 'red'.
 */
function nameOf([red = 0, green = 0, blue = 0, alpha = 0]: Uint8ClampedArray): string {
  if (alpha < 10) return 'clear'
  // As a shadow is.
  if (alpha < 150) return 'faint'
  // Distance in RGB space: [230, 30, 30] lies about 49 from red and still passes. The paints are
  // at least 255 apart, so no pixel is near two of them.
  const near = ([r, g, b]: Rgb) => Math.hypot(r - red, g - green, b - blue) < 70
  return Object.entries(PAINTS).find(([, paint]) => near(paint))?.[0] ?? 'mixed'
}

/** Opens a picture to be looked at. Places are fractions of its width and height. */
export async function inspect(picture: string | Blob | ImageBitmap) {
  const bitmap = await createImageBitmap(
    typeof picture === 'string' ? await (await fetch(picture)).blob() : picture,
  )
  const { width, height } = bitmap
  const ctx = new OffscreenCanvas(width, height).getContext('2d', { willReadFrequently: true })!
  ctx.drawImage(bitmap, 0, 0)
  return {
    size: `${width}×${height}`,
    // Both fractions stay below 1; at 1 the pixel lies past the edge and reads as 'clear'.
    at: (x: number, y: number) => nameOf(ctx.getImageData(x * width, y * height, 1, 1).data),
    /** Where a colour begins and ends on one row; nothing when it is not there. */
    span: (paint: string, y: number) => {
      const { data } = ctx.getImageData(0, y * height, width, 1)
      const row = Array.from({ length: width }, (_, x) => nameOf(data.subarray(x * 4, x * 4 + 4)))
      // Both ends name the left edge of a pixel: a colour filling the right half of 100 pixels
      // gives [0.5, 0.99]. Gaps between the two do not show.
      return row.includes(paint) ? [row.indexOf(paint) / width, row.lastIndexOf(paint) / width] : []
    },
  }
}

export const drawLiveOverlay = (input: JobInput<'drawLiveOverlay'>) => runMediaJob('drawLiveOverlay', input)
