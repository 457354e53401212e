import { tryCreateCanvas, type CanvasContext } from '#media/canvas.ts'
import type { Size } from '#media/formats.ts'
import { hasShape, type Rect } from '#media/geometry.ts'
import { loadPicture, releasePicture, withPicture, type Picture } from '#media/load-image.ts'
import { largestOpening } from '#media/templates/opening.ts'
import { isFrame, PROBE_SIDE } from './frame-or-logo.ts'

/** The opacity of a small copy, pixel by pixel. */
function readAlpha(picture: Picture): Uint8ClampedArray {
  const probe = tryCreateCanvas(PROBE_SIDE, PROBE_SIDE, { willReadFrequently: true })
  if (!probe) return new Uint8ClampedArray(PROBE_SIDE ** 2)
  probe.drawImage(picture, 0, 0, PROBE_SIDE, PROBE_SIDE)
  return probe.getImageData(0, 0, PROBE_SIDE, PROBE_SIDE).data.filter((_, at) => at % 4 === 3)
}

/** The width of a frame, as a multiple of its height. Null for a logo. */
export function readFrameShape(address: string): Promise<number | null> {
  return withPicture(address, (picture) =>
    isFrame(readAlpha(picture)) ? picture.width / picture.height : null,
  )
}

/** Shades do not count: words stand well on them. */
function openingUnder(alpha: Uint8ClampedArray, { width, height }: Size): Rect {
  const [across, down] = [width / PROBE_SIDE, height / PROBE_SIDE]
  const taken: Rect[] = []
  alpha.forEach((value, at) => {
    if (value < 150) return
    const [x, y] = [(at % PROBE_SIDE) * across, Math.floor(at / PROBE_SIDE) * down]
    const last = taken.at(-1)
    if (last?.y === y && last.x + last.width === x) last.width += across
    else taken.push({ x, y, width: across, height: down })
  })
  return largestOpening({ width, height }, taken)
}

function drawCornerLogo(ctx: CanvasContext, logo: Picture): Rect {
  const { width, height } = ctx.canvas
  const zoom = Math.min(1, (0.3 * width) / logo.width, (0.2 * height) / logo.height)
  const inset = Math.round(0.045 * width)
  const place = {
    x: inset,
    y: inset,
    width: Math.max(1, logo.width * zoom),
    height: Math.max(1, logo.height * zoom),
  }
  ctx.drawImage(logo, place.x, place.y, place.width, place.height)
  return largestOpening(ctx.canvas, [place])
}

function drawFallbackBand(ctx: CanvasContext, name: string): Rect {
  const { width, height } = ctx.canvas
  const bandHeight = Math.max(52, Math.round(0.12 * height))
  const top = height - bandHeight
  const shade = ctx.createLinearGradient(0, top - 28, 0, height)
  shade.addColorStop(0, 'rgba(26,28,27,0)')
  shade.addColorStop(0.4, 'rgba(26,28,27,0.5)')
  shade.addColorStop(1, 'rgba(26,28,27,0.9)')
  ctx.fillStyle = shade
  ctx.fillRect(0, top - 32, width, bandHeight + 32)

  ctx.fillStyle = '#f4f0e8'
  ctx.font = `600 ${Math.max(18, Math.round(0.036 * width))}px Figtree, sans-serif`
  ctx.textAlign = 'left'
  ctx.textBaseline = 'middle'
  ctx.fillText(name, Math.round(0.05 * width), top + 0.42 * bandHeight, 0.9 * width)
  return { x: 0, y: 0, width, height: top }
}

/**
 * A frame of this shape covers the picture, and one of another shape is left out; anything else is a logo. If it is
 * lost, the name stands in. Says where the picture stays free.
 */
export async function drawTemplatePicture(
  ctx: CanvasContext,
  address: string,
  businessName: string,
): Promise<Rect> {
  const picture = await loadPicture(address).catch((error: unknown) => {
    // The worker leaves this picture to the page, which reads more kinds and has the band's font.
    if (typeof document === 'undefined') throw error
    return null
  })
  const { width, height } = ctx.canvas
  if (!picture) return businessName ? drawFallbackBand(ctx, businessName) : { x: 0, y: 0, width, height }
  try {
    const alpha = readAlpha(picture)
    if (!isFrame(alpha)) return drawCornerLogo(ctx, picture)
    if (!hasShape(picture, width / height)) return { x: 0, y: 0, width, height }
    ctx.drawImage(picture, 0, 0, width, height)
    return openingUnder(alpha, { width, height })
  } finally {
    releasePicture(picture)
  }
}
