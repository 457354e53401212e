import startLibheif from 'libheif-js/libheif-wasm/libheif.js'
import type { Channel } from 'libheif-js/libheif-wasm/libheif.js'
import { PHOTO_FAILURES } from '#media/failures.ts'
import { heifColorSpace, MAX_DECODED_PIXELS } from './colour.ts'
import type { DecodedPixels } from './colour.ts'
import type { Plane, Planes } from './planes.ts'

/**
 * Every photo gets a decoder of its own: one that is kept never gives its memory back, while this one goes, with
 * all it holds, when the pixels do.
 */
function openFirstImage(compiled: WebAssembly.Module, bytes: Uint8Array) {
  // It hangs for ever when it is started asynchronously.
  const libheif = startLibheif({
    instantiateWasm: (imports, start) => start(new WebAssembly.Instance(compiled, imports)),
  })
  const [image] = new libheif.HeifDecoder().decode(bytes)
  if (!image || image.get_width() * image.get_height() > MAX_DECODED_PIXELS)
    throw new Error('No usable image')

  // Not `image.display()`, which works in a timer and never answers when the decoder gives up.
  const decode = async (colorspace: unknown, chroma: unknown) =>
    (await libheif.heif_js_decode_image2(image.handle, colorspace, chroma)).channels ?? []
  return { libheif, image, decode }
}

/** The first image of a HEIC file, upright. */
export async function readHeifPixels(
  compiled: WebAssembly.Module,
  bytes: Uint8Array,
): Promise<DecodedPixels> {
  try {
    const { libheif, decode } = openFirstImage(compiled, bytes)
    const [rgba] = await decode(libheif.heif_colorspace_RGB, libheif.heif_chroma_interleaved_RGBA)
    if (!rgba) throw new Error('No pixels')
    const { data, width, height, stride } = rgba
    return {
      data: closeUpRows(data, width * 4, height, stride),
      width,
      height,
      colorSpace: heifColorSpace(bytes),
    }
  } catch (cause) {
    throw new Error(PHOTO_FAILURES.heic, { cause })
  }
}

/**
 * The same image before it is turned into pixels, for scaling it down without a full-size
 * copy. The decoder brings every matrix and range to that of `Planes`. Nothing for an image with transparency.
 */
export async function readHeifPlanes(
  compiled: WebAssembly.Module,
  bytes: Uint8Array,
): Promise<Planes | undefined> {
  try {
    const { libheif, image, decode } = openFirstImage(compiled, bytes)
    if (image.has_alpha_channel()) return undefined
    const [luma, blue, red] = (await decode(libheif.heif_colorspace_YCbCr, libheif.heif_chroma_420)).map(
      asPlane,
    )
    return luma && blue && red && [luma, blue, red]
  } catch (cause) {
    throw new Error(PHOTO_FAILURES.heic, { cause })
  }
}

function asPlane({ data, width, height, stride, bits_per_pixel: bits }: Channel): Plane {
  const samples = bits > 8 ? new Uint16Array(data.buffer, data.byteOffset, data.length / 2) : data
  return { samples, width, height, stride: stride / samples.BYTES_PER_ELEMENT, bits }
}

/** Takes the padding out from between the rows, without a second copy of the picture. */
function closeUpRows(data: Uint8Array<ArrayBuffer>, rowLength: number, rows: number, stride: number) {
  if (stride !== rowLength) {
    for (let row = 1; row < rows; row++)
      data.copyWithin(row * rowLength, row * stride, row * stride + rowLength)
  }
  return new Uint8ClampedArray(data.buffer, data.byteOffset, rowLength * rows)
}
