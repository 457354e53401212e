import startLibheif from 'libheif-js/libheif-wasm/libheif.js'
import { PHOTO_FAILURES } from '#media/failures.ts'
import { heifColorSpace, MAX_DECODED_PIXELS } from './colour.ts'
import type { DecodedPixels } from './colour.ts'

/**
 * The first image of a HEIC file, upright. Every photo gets a decoder of its own: one that is kept never gives
 * its memory back, while this one goes, with all it holds, when the pixels do.
 */
export async function readHeifPixels(
  compiled: WebAssembly.Module,
  bytes: Uint8Array,
): Promise<DecodedPixels> {
  try {
    // It hangs for ever when it is started asynchronously.
    const libheif = startLibheif({
      instantiateWasm: (imports, start) => start(new WebAssembly.Instance(compiled, imports)),
    })
    const [image] = new libheif.HeifDecoder().decode(bytes)
    if (!image || image.get_width() * image.get_height() > MAX_DECODED_PIXELS)
      throw new Error('No usable image')

    // Not `image.display()`, which works in a timer and never answers when the decoder gives up.
    const { channels } = await libheif.heif_js_decode_image2(
      image.handle,
      libheif.heif_colorspace_RGB,
      libheif.heif_chroma_interleaved_RGBA,
    )
    if (!channels?.[0]) throw new Error('No pixels')
    const { data, width, height, stride } = channels[0]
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

/** Takes the padding out from between the rows, without a second copy of the picture. */
function closeUpRows(data: Uint8Array<ArrayBuffer>, rowLength: number, rows: number, stride: number) {
  if (stride !== rowLength) {
    for (let row = 1; row < rows; row++)
      data.copyWithin(row * rowLength, row * stride, row * stride + rowLength)
  }
  return new Uint8ClampedArray(data.buffer, data.byteOffset, rowLength * rows)
}
