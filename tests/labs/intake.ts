export { convertImageFile } from '#media/convert/convert-file.ts'
export { prepareImageFile } from '#media/convert/prepare.ts'
export { adviceForPhotoFailure } from '#media/failures.ts'
export { look } from './look.ts'

/** A red PNG whose first `clear` pixels are transparent. */
export async function redPng(width: number, height: number, clear = 0): Promise<File> {
  const context = new OffscreenCanvas(width, height).getContext('2d')!
  context.fillStyle = 'red'
  context.fillRect(0, 0, width, height)
  // Clears within the top row only, so `clear` has an effect up to `width`; with 0 the picture
  // stays opaque.
  context.clearRect(0, 0, clear, 1)
  // Without a type asked for, the canvas encodes PNG, which keeps the transparent pixels.
  return new File([await context.canvas.convertToBlob()], 'red.png', { type: 'image/png' })
}
