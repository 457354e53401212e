import { encodeCanvas } from '#media/canvas.ts'
import { fitToLongEdge, type Size } from '#media/formats.ts'
import { withPicture, type Picture } from '#media/load-image.ts'
import { hasRealAlpha, type Pixels } from '#media/pixels.ts'
import { withCanvas } from '#media/render.ts'
import { findProduct } from './find-product.ts'
import { applyMask } from './soft-edge.ts'

const SEARCH_EDGE = 320

function pixelsOf(photo: Picture, { width, height }: Size): Promise<Pixels> {
  return withCanvas({ width, height, willReadFrequently: true }, (ctx) => {
    ctx.drawImage(photo, 0, 0, width, height)
    return ctx.getImageData(0, 0, width, height)
  })
}

/** The photo as a PNG without its background, or null where no product stands out from it. */
export function cutOut(address: string): Promise<Blob | null> {
  return withPicture(address, async (photo) => {
    const { width, height } = photo
    const small = await pixelsOf(photo, fitToLongEdge(width, height, SEARCH_EDGE))
    // Transparent pixels read as black, so a second cut would shred a dark product.
    const mask = hasRealAlpha(small) ? undefined : findProduct(small)
    if (mask === null) return null
    return withCanvas({ width, height, willReadFrequently: true }, (ctx) => {
      ctx.drawImage(photo, 0, 0)
      if (mask) {
        const pixels = ctx.getImageData(0, 0, width, height)
        applyMask(pixels, small, mask)
        ctx.putImageData(pixels, 0, 0)
      }
      return encodeCanvas(ctx.canvas, 'image/png')
    })
  })
}
