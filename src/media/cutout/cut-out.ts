import { changePixels, encodeCanvas } from '#media/canvas.ts'
import { withPicture } from '#media/load-image.ts'
import { hasRealAlpha, type Pixels } from '#media/pixels.ts'
import { withCanvas } from '#media/render.ts'
import { findProduct, WHOLE, type PhotoPart } from './find-product.ts'
import { loadProductNet } from './load-product-net.ts'
import { NET_SIDE } from './product-net.ts'
import { applyMask } from './soft-edge.ts'

/**
 * The photo as a PNG without its background, or null where no product stands out from it. `onDownload` hears of the
 * net's way here.
 */
export function cutOut(address: string, onDownload: (percentage: number) => void): Promise<Blob | null> {
  return withPicture(address, async (photo) => {
    const { width, height } = photo
    const pictureOf = (part: PhotoPart): Promise<Pixels> =>
      withCanvas({ width: NET_SIDE, height: NET_SIDE, willReadFrequently: true }, (ctx) => {
        const [across, down] = [width / NET_SIDE, height / NET_SIDE]
        const from = [part.left * across, part.top * down, part.width * across, part.height * down] as const
        ctx.drawImage(photo, ...from, 0, 0, NET_SIDE, NET_SIDE)
        return ctx.getImageData(0, 0, NET_SIDE, NET_SIDE)
      })

    const small = await pictureOf(WHOLE)
    // Transparent pixels read as black, so a second cut would shred a dark product.
    const mask = hasRealAlpha(small)
      ? undefined
      : await findProduct(await loadProductNet(onDownload), pictureOf)
    if (mask === null) return null
    return withCanvas({ width, height, willReadFrequently: true }, (ctx) => {
      ctx.drawImage(photo, 0, 0)
      if (mask) changePixels(ctx, (pixels) => applyMask(pixels, small, mask))
      return encodeCanvas(ctx.canvas, 'image/png')
    })
  })
}
