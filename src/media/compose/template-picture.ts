import { tryCreateCanvas, type CanvasContext } from '#media/canvas.ts'
import { loadPicture, releasePicture, type Picture } from '#media/load-image.ts'

const PROBE_SIDE = 64

function isMostlyTransparent(picture: Picture): boolean {
  const probe = tryCreateCanvas(PROBE_SIDE, PROBE_SIDE, { willReadFrequently: true })
  if (!probe) return true
  probe.drawImage(picture, 0, 0, PROBE_SIDE, PROBE_SIDE)
  const { data } = probe.getImageData(0, 0, PROBE_SIDE, PROBE_SIDE)
  const clear = data.filter((value, at) => at % 4 === 3 && value < 28)
  return clear.length > 0.22 * PROBE_SIDE ** 2
}

function drawCornerLogo(ctx: CanvasContext, logo: Picture) {
  const { width, height } = ctx.canvas
  const zoom = Math.min(1, (0.3 * width) / logo.width, (0.2 * height) / logo.height)
  const inset = Math.round(0.045 * width)
  ctx.drawImage(logo, inset, inset, Math.max(1, logo.width * zoom), Math.max(1, logo.height * zoom))
}

function drawFallbackBand(ctx: CanvasContext, name: string) {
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
}

/** An overlay made for this frame covers it; anything else is a logo. If it is lost, the name stands in. */
export async function drawTemplatePicture(ctx: CanvasContext, address: string, businessName: string) {
  const picture = await loadPicture(address).catch((error: unknown) => {
    // The worker leaves this picture to the page, which reads more kinds and has the band's font.
    if (typeof document === 'undefined') throw error
    return null
  })
  if (!picture) {
    if (businessName) drawFallbackBand(ctx, businessName)
    return
  }
  const { width, height } = ctx.canvas
  const fitsFrame = Math.abs(picture.width / picture.height - width / height) < 0.1
  if (fitsFrame && isMostlyTransparent(picture)) ctx.drawImage(picture, 0, 0, width, height)
  else drawCornerLogo(ctx, picture)
  releasePicture(picture)
}
