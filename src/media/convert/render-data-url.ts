import { fillWhiteBehind } from '#media/canvas.ts'
import { fitToLongEdge, OPAQUE_FROM } from '#media/formats.ts'
import { loadImageWithCors } from '#media/load-image.ts'
import { toJpegDataUrl, toPngDataUrl, withCanvas } from '#media/render.ts'

/** `off`: a JPEG on white; `png`: always a PNG; `auto`: a PNG only where something is transparent. */
export type AlphaMode = 'off' | 'png' | 'auto'

function hasTransparentPixel(rgba: Uint8ClampedArray): boolean {
  return rgba.some((value, index) => index % 4 === 3 && value < OPAQUE_FROM)
}

/** Draws a picture no larger than `longEdge`. */
export async function renderImageToDataUrl(
  source: Blob | string,
  longEdge: number,
  quality: number,
  alpha: AlphaMode = 'off',
): Promise<string> {
  const address = typeof source === 'string' ? source : URL.createObjectURL(source)
  try {
    const image = await loadImageWithCors(address)
    // Otherwise the page would stand still while drawing decodes it.
    await image.decode()
    const { width, height } = fitToLongEdge(image.naturalWidth, image.naturalHeight, longEdge)
    return await withCanvas({ width, height, failure: 'Fotoğraf hazırlanamadı.' }, (context) => {
      context.drawImage(image, 0, 0, width, height)
      const isPng =
        alpha === 'png' ||
        (alpha === 'auto' && hasTransparentPixel(context.getImageData(0, 0, width, height).data))
      return isPng ? toPngDataUrl(context) : toJpegDataUrl(fillWhiteBehind(context), quality)
    })
  } finally {
    if (address !== source) URL.revokeObjectURL(address)
  }
}
