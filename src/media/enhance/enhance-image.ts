/*
 * Turns a photo and a set of correction amounts into encoded pictures. The photo is drawn on a
 * canvas of its own size, its pixels are corrected in place, and the master and the screen copy
 * are both made from that canvas. Colour comes first and sharpening last, on the same array.
 */
import { boxBlur } from '#media/box-blur.ts'
import { changePixels, encodeCanvas } from '#media/canvas.ts'
import { makeScreenCopy, MASTER_QUALITY } from '#media/convert/convert-image.ts'
import { withPicture } from '#media/load-image.ts'
import type { Pixels } from '#media/pixels.ts'
import { withCanvas } from '#media/render.ts'
import type { EnhanceParams } from '#media/score/image-score.ts'
import { clampEnhanceParams, LEAST_SHARPEN } from './enhance-params.ts'

/** An unsharp mask whose radius grows with the photo. */
function sharpenBy(pixels: Pixels, amount: number) {
  const { data, width, height } = pixels
  // A long side of 4000 gives round(2.86) = 3; below 2100 the radius stays at 1.
  const radius = Math.max(1, Math.round(Math.max(width, height) / 1400))
  const values = new Float32Array(width * height)
  for (let channel = 0; channel < 3; channel++) {
    for (let pixel = 0; pixel < values.length; pixel++) values[pixel] = data[pixel * 4 + channel]!
    const blurred = boxBlur(values, pixels, radius)
    for (let pixel = 0; pixel < values.length; pixel++) {
      data[pixel * 4 + channel] = values[pixel]! + amount * (values[pixel]! - blurred[pixel]!)
    }
  }
}

/** Corrects the colours in place and leaves alpha alone. Values are rounded and held only when stored. */
export function applyEnhancement(pixels: Pixels, params: EnhanceParams): void {
  const { exposure, contrast, saturation, warmth, sharpen } = clampEnhanceParams(params)
  const { data } = pixels
  // Both tables are looked up by the stored byte, so the power is worked out 256 times and not for
  // each pixel. Entries may leave 0 to 255: at contrast 0.2, black becomes -25.6.
  const exposed = Float32Array.from({ length: 256 }, (_, value) => 255 * (value / 255) ** (1 - exposure))
  const toned = Float64Array.from(exposed, (value) => (value - 128) * (1 + contrast) + 128)
  for (let at = 0; at < data.length; at += 4) {
    const red = toned[data[at]!]!
    const green = toned[data[at + 1]!]!
    const blue = toned[data[at + 2]!]!
    // The weights add up to 1, so a neutral pixel equals its grey and saturation does not tint it.
    const grey = 0.299 * red + 0.587 * green + 0.114 * blue
    data[at] = (grey + (red - grey) * (1 + saturation)) * (1 + warmth / 4)
    data[at + 1] = grey + (green - grey) * (1 + saturation)
    data[at + 2] = (grey + (blue - grey) * (1 + saturation)) * (1 - warmth / 4)
  }
  // The blur mixes neighbouring pixels, so the colour pass must have finished with them all.
  if (sharpen >= LEAST_SHARPEN) sharpenBy(pixels, sharpen)
}

export interface EnhanceRequest {
  address: string
  params: EnhanceParams
  keepAlpha: boolean
}

/** The corrected photo at its own size, with a smaller copy to show where it is large. */
export function enhanceImage({ address, params, keepAlpha }: EnhanceRequest) {
  return withPicture(address, (photo) =>
    withCanvas({ width: photo.width, height: photo.height, willReadFrequently: true }, async (ctx) => {
      ctx.drawImage(photo, 0, 0)
      changePixels(ctx, (pixels) => applyEnhancement(pixels, params))
      // JPEG has no alpha channel, so transparency needs PNG.
      const type = keepAlpha ? 'image/png' : 'image/jpeg'
      const master = await encodeCanvas(ctx.canvas, type, MASTER_QUALITY)
      return { master, screenCopy: await makeScreenCopy(ctx.canvas, type) }
    }),
  )
}
