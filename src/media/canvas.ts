import { PHOTO_FAILURES } from './failures.ts'

export type AnyCanvas = OffscreenCanvas | HTMLCanvasElement
export type CanvasContext = OffscreenCanvasRenderingContext2D | CanvasRenderingContext2D

/** A new sRGB canvas that scales smoothly, in the worker as on the page. Its `canvas` is on the context. */
export function createCanvas(
  width: number,
  height: number,
  options: { willReadFrequently?: boolean } = {},
): CanvasContext {
  const settings: CanvasRenderingContext2DSettings = { colorSpace: 'srgb', ...options }
  const context =
    typeof OffscreenCanvas === 'undefined'
      ? Object.assign(document.createElement('canvas'), { width, height }).getContext('2d', settings)
      : new OffscreenCanvas(width, height).getContext('2d', settings)
  if (!context) throw new Error(PHOTO_FAILURES.noCanvas)
  context.imageSmoothingQuality = 'high'
  return context
}

/** `createCanvas` for work that has another way, or words of its own, when the browser gives no canvas. */
export function tryCreateCanvas(...request: Parameters<typeof createCanvas>): CanvasContext | null {
  try {
    return createCanvas(...request)
  } catch {
    return null
  }
}

export function fillWhite(context: CanvasContext): void {
  context.fillStyle = '#fff'
  context.fillRect(0, 0, context.canvas.width, context.canvas.height)
}

/** The last step before a JPEG, which has no transparency and would show black in its place. */
export function fillWhiteBehind(context: CanvasContext): CanvasContext {
  context.globalCompositeOperation = 'destination-over'
  fillWhite(context)
  return context
}

/** Hands out all of the canvas's pixels to be changed in place. */
export function changePixels(context: CanvasContext, change: (pixels: ImageData) => void): void {
  const pixels = context.getImageData(0, 0, context.canvas.width, context.canvas.height)
  change(pixels)
  context.putImageData(pixels, 0, 0)
}

export async function encodeCanvas(
  canvas: AnyCanvas,
  type: 'image/jpeg' | 'image/png',
  quality?: number,
): Promise<Blob> {
  const blob =
    'convertToBlob' in canvas
      ? await canvas.convertToBlob({ type, quality }).catch(() => null)
      : await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, type, quality))
  if (!blob) throw new Error(type === 'image/png' ? PHOTO_FAILURES.png : PHOTO_FAILURES.jpeg)
  return blob
}

/** Frees the pixels now. The garbage collector sees only a small object and takes its time. */
export function releaseCanvas(canvas: AnyCanvas): void {
  canvas.width = 0
  canvas.height = 0
}
