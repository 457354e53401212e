import { pictureSize } from '#media/convert/picture-size.ts'
import { MAX_PICTURE_PIXELS } from '#media/formats.ts'

/** False also for a picture that does not tell its size. */
export function hasFewPixels(picture: Uint8Array): boolean {
  const { width, height } = pictureSize(picture) ?? { width: Infinity, height: 1 }
  return width * height <= MAX_PICTURE_PIXELS
}
