/*
 * Cuts a box out of a photo and returns it as a JPEG data URL.
 */
import { withPicture } from '#media/load-image.ts'
import { toJpegDataUrl, withCanvas } from '#media/render.ts'
import type { ShelfBox } from './shelf-item.ts'

const QUALITY = 0.85

export function cropShelfBox(photo: string, { x, y, w, h }: ShelfBox): Promise<string> {
  return withPicture(photo, (picture) => {
    // The box is given in fractions of the picture: a `w` of 0.25 on a picture 1200 wide takes 300
    // pixels. The minimum of 1 keeps a tiny box from giving an empty canvas.
    const [sourceWidth, sourceHeight] = [Math.max(1, w * picture.width), Math.max(1, h * picture.height)]
    const [width, height] = [Math.round(sourceWidth), Math.round(sourceHeight)]
    return withCanvas({ width, height, failure: 'Kırpılamadı.' }, (context) => {
      context.drawImage(
        picture,
        x * picture.width,
        y * picture.height,
        sourceWidth,
        sourceHeight,
        0,
        0,
        width,
        height,
      )
      return toJpegDataUrl(context, QUALITY)
    })
  })
}
