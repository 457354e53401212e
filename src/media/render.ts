import { encodeCanvas, releaseCanvas, tryCreateCanvas, type CanvasContext } from './canvas.ts'
import { readBlobAsDataUrl } from './data-url.ts'
import { DRAWING_FAILURES } from './failures.ts'
import type { Size } from './formats.ts'

interface CanvasRequest extends Size {
  willReadFrequently?: boolean
  /** What to fail with when the browser gives no canvas. */
  failure?: string
}

/** Lends a new canvas to `work` and frees it afterwards. */
export async function withCanvas<T>(
  { width, height, willReadFrequently, failure = DRAWING_FAILURES.noCanvas }: CanvasRequest,
  work: (ctx: CanvasContext) => T | Promise<T>,
): Promise<T> {
  const ctx = tryCreateCanvas(width, height, { willReadFrequently })
  if (!ctx) throw new Error(failure)
  try {
    return await work(ctx)
  } finally {
    releaseCanvas(ctx.canvas)
  }
}

export function toJpeg({ canvas }: CanvasContext, quality: number): Promise<Blob> {
  return encodeCanvas(canvas, 'image/jpeg', quality).catch((cause: unknown) => {
    throw new Error(DRAWING_FAILURES.notSaved, { cause })
  })
}

export async function toJpegDataUrl(ctx: CanvasContext, quality: number): Promise<string> {
  return readBlobAsDataUrl(await toJpeg(ctx, quality))
}

export async function toPngDataUrl({ canvas }: CanvasContext): Promise<string> {
  return readBlobAsDataUrl(await encodeCanvas(canvas, 'image/png'))
}

/** The first of the qualities whose data URL is short enough, else the last. */
export async function toJpegDataUrlWithin(
  ctx: CanvasContext,
  maxLength: number,
  qualities: readonly number[],
) {
  let dataUrl = ''
  for (const quality of qualities) {
    dataUrl = await toJpegDataUrl(ctx, quality)
    if (dataUrl.length <= maxLength) break
  }
  return dataUrl
}
