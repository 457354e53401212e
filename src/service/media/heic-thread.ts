import { readFile } from 'node:fs/promises'
import jpeg from 'jpeg-js'
import type { DecodedPixels } from '#media/convert/colour.ts'
import { readHeifPixels } from '#media/convert/heif.ts'
import { answerInThread } from '#service/in-thread.ts'

const QUALITY = 92

const LINEAR = Float32Array.from({ length: 256 }, (_, value) =>
  value <= 10 ? value / 255 / 12.92 : ((value / 255 + 0.055) / 1.055) ** 2.4,
)
const fromLinear = (light: number) =>
  255 * (light <= 0.0031308 ? light * 12.92 : 1.055 * light ** (1 / 2.4) - 0.055)

/** What a canvas does in the browser: Display P3 becomes sRGB, and what is transparent lies on white. */
function flatten({ data, colorSpace }: DecodedPixels): void {
  for (let at = 0; at < data.length; at += 4) {
    if (colorSpace === 'display-p3') {
      const red = LINEAR[data[at]!]!
      const green = LINEAR[data[at + 1]!]!
      const blue = LINEAR[data[at + 2]!]!
      data[at] = fromLinear(1.2249 * red - 0.2249 * green)
      data[at + 1] = fromLinear(-0.0421 * red + 1.0421 * green)
      data[at + 2] = fromLinear(-0.0196 * red - 0.0786 * green + 1.0982 * blue)
    }
    const clear = 1 - data[at + 3]! / 255
    for (let channel = at; clear > 0 && channel < at + 3; channel++)
      data[channel]! += (255 - data[channel]!) * clear
  }
}

/** The picture stays as it lies, and whoever shows it turns it. */
function withOrientation(pixels: DecodedPixels) {
  const { orientation = 1 } = pixels
  const directory = [0, 1, 0x01, 0x12, 0, 3, 0, 0, 0, 1, 0, orientation, 0, 0, 0, 0, 0, 0]
  return { ...pixels, exifBuffer: Buffer.from([...Buffer.from('Exif\0\0MM\0*\0\0\0\b'), ...directory]) }
}

/** Undefined for a file that is no photo. */
await answerInThread(async (heic: Uint8Array) => {
  const program = await readFile(new URL(import.meta.resolve('libheif-js/libheif-wasm/libheif.wasm')))
  const pixels = await readHeifPixels(await WebAssembly.compile(program), heic).catch(() => undefined)
  if (pixels) flatten(pixels)
  return pixels && jpeg.encode(withOrientation(pixels), QUALITY).data
})
