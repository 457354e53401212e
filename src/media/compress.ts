/*
 * Shrinks pictures and encodes them as data URLs for analysis, overlays, chat and avatars. All but
 * the avatar go through one helper that fits the long edge, draws and encodes; the callers differ
 * in limits, format and what they do without a canvas.
 */
import { drawAvatar } from './avatar.ts'
import { fillWhiteBehind, releaseCanvas, tryCreateCanvas, type CanvasContext } from './canvas.ts'
import { fitToLongEdge } from './formats.ts'
import { loadImage } from './load-image.ts'
import { toJpegDataUrl, toJpegDataUrlWithin, toPngDataUrl, withCanvas } from './render.ts'

const AVATAR_SIDE = 256

/** Encodes the picture no larger than `longEdge`; null when the browser gives no canvas. */
async function shrink(address: string, longEdge: number, encode: (ctx: CanvasContext) => Promise<string>) {
  const image = await loadImage(address)
  const { width, height } = fitToLongEdge(image.width, image.height, longEdge)
  const ctx = tryCreateCanvas(width, height)
  if (!ctx) return null
  ctx.drawImage(image, 0, 0, width, height)
  // The canvas is released only once the encoding has settled, and also when it fails.
  return encode(ctx).finally(() => releaseCanvas(ctx.canvas))
}

export function shrinkToJpeg(address: string, longEdge: number, quality: number): Promise<string | null> {
  // JPEG has no transparency, so white is put behind the picture first.
  return shrink(address, longEdge, (ctx) => toJpegDataUrl(fillWhiteBehind(ctx), quality))
}

/** The picture that the server's AI is shown. */
export function downscaleForAnalysis(address: string, longEdge = 768): Promise<string | null> {
  return shrinkToJpeg(address, longEdge, 0.85)
}

export async function compressPngOverlay(address: string, longEdge = 1080): Promise<string> {
  // PNG keeps an overlay's see-through parts. Without a canvas the address is returned unshrunk,
  // but a picture that fails to load still rejects.
  return (await shrink(address, longEdge, toPngDataUrl)) ?? address
}

export async function compressChatPhoto(address: string): Promise<string> {
  const encode = (ctx: CanvasContext) =>
    toJpegDataUrlWithin(fillWhiteBehind(ctx), 900_000, [0.82, 0.74, 0.66, 0.58, 0.5, 0.42])
  return (await shrink(address, 1024, encode)) ?? address
}

export async function compressAvatar(address: string): Promise<string> {
  const image = await loadImage(address)
  // Has no fallback to the address, unlike the chat photo.
  return withCanvas({ width: AVATAR_SIDE, height: AVATAR_SIDE }, (ctx) => {
    drawAvatar(ctx, image)
    return toJpegDataUrlWithin(fillWhiteBehind(ctx), 180_000, [0.84, 0.74, 0.64, 0.54, 0.44])
  })
}
