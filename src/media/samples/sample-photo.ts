import { shrinkToJpeg } from '#media/compress.ts'
import { toJpegDataUrl, withCanvas } from '#media/render.ts'

const QUALITY = 0.82

/** A pastry on a plate, from the bottom up. */
const PLACEHOLDER_ELLIPSES = [
  { y: 620, across: 300, down: 210, color: '#e7d3b0' },
  { y: 590, across: 240, down: 150, color: '#c4a574' },
  { y: 540, across: 160, down: 36, color: '#6b8f71' },
]

function drawPlaceholderPhoto(): Promise<string> {
  return withCanvas({ width: 900, height: 1120 }, (ctx) => {
    ctx.fillStyle = '#f3eee6'
    ctx.fillRect(0, 0, 900, 1120)
    for (const { y, across, down, color } of PLACEHOLDER_ELLIPSES) {
      ctx.fillStyle = color
      ctx.beginPath()
      ctx.ellipse(450, y, across, down, 0, 0, 2 * Math.PI)
      ctx.fill()
    }
    return toJpegDataUrl(ctx, QUALITY)
  })
}

/** The photo to try things with, as a data URL. Without a connection it is a drawing. */
export async function loadSamplePhoto(): Promise<string> {
  return (await shrinkToJpeg('/samples/borek.jpg', 1400, QUALITY).catch(() => null)) ?? drawPlaceholderPhoto()
}
