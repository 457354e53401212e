import startLibheif from 'libheif-js/libheif-wasm/libheif.js'
import type { Libheif } from 'libheif-js/libheif-wasm/libheif.js'
import { isPhotoFailure, PHOTO_FAILURES } from '#media/failures.ts'
import { viewOf } from './bytes.ts'
import { heifColorSpace, MAX_DECODED_PIXELS } from './colour.ts'
import type { DecodedPixels } from './colour.ts'
import { hasOwnTurn, isCutShort } from './heif-boxes.ts'
import type { Plane, Planes } from './planes.ts'
import { readTiffDirectories, TAGS } from './tiff-directory.ts'

const CHANNELS = { luma: 0, blue: 1, red: 2 }
/** A code, a subcode and the address of a message. */
const ERROR_LENGTH = 12
const EXIF = new TextEncoder().encode('Exif\0')

/**
 * Every photo gets a decoder of its own: one that is kept never gives its memory back, while this one goes, with
 * all it holds, when the pixels do.
 */
function openFirstImage(compiled: WebAssembly.Module, bytes: Uint8Array) {
  if (isCutShort(bytes)) throw new Error(PHOTO_FAILURES.damaged)
  // It hangs for ever when it is started asynchronously.
  const libheif = startLibheif({
    instantiateWasm: (imports, start) => start(new WebAssembly.Instance(compiled, imports)),
  })
  const [image] = new libheif.HeifDecoder().decode(bytes)
  if (!image || image.get_width() * image.get_height() > MAX_DECODED_PIXELS)
    throw new Error('No usable image')
  const orientation = hasOwnTurn(bytes) ? 1 : exifOrientation(libheif, image.handle.$$.ptr)
  return { libheif, image, orientation }
}

/** How the camera was held. Few files leave it to these data to say so. */
function exifOrientation(libheif: Libheif, handle: number): number {
  const [type, ids] = [libheif._malloc(EXIF.length), libheif._malloc(4)]
  libheif.HEAPU8.set(EXIF, type)
  if (!libheif._heif_image_handle_get_list_of_metadata_block_IDs(handle, type, ids, 1)) return 1
  const id = libheif.HEAPU32[ids / 4]!
  const length = libheif._heif_image_handle_get_metadata_size(handle, id)
  const [error, start] = [libheif._malloc(ERROR_LENGTH), libheif._malloc(length)]
  libheif._heif_image_handle_get_metadata(error, handle, id, start)
  const data = libheif.HEAPU8.slice(start, start + length)
  // They begin with the length of what stands before the first directory.
  const skip = length < 4 ? 0 : 4 + viewOf(data).getUint32(0)
  return readTiffDirectories(data.subarray(skip))[0]?.[TAGS.orientation]?.[0] ?? 1
}

/** The first image of a HEIC file, upright but for the `orientation` that it comes with. */
export async function readHeifPixels(
  compiled: WebAssembly.Module,
  bytes: Uint8Array,
): Promise<DecodedPixels> {
  try {
    const { libheif, image, orientation } = openFirstImage(compiled, bytes)
    // Not `image.display()`, which works in a timer and never answers when the decoder gives up.
    const { channels: [rgba] = [] } = await libheif.heif_js_decode_image2(
      image.handle,
      libheif.heif_colorspace_RGB,
      libheif.heif_chroma_interleaved_RGBA,
    )
    if (!rgba) throw new Error('No pixels')
    const { data, width, height, stride } = rgba
    return {
      data: closeUpRows(data, width * 4, height, stride),
      width,
      height,
      colorSpace: heifColorSpace(bytes),
      orientation,
    }
  } catch (cause) {
    throw isPhotoFailure(cause) ? cause : new Error(PHOTO_FAILURES.heic, { cause })
  }
}

/**
 * The same image before it is turned into pixels, for scaling it down without a full-size
 * copy. The decoder brings every matrix and range to that of `Planes`. Nothing for an image with transparency or one
 * that is still to be turned, or when this way fails: `readHeifPixels` has the last word on a file.
 */
export function readHeifPlanes(compiled: WebAssembly.Module, bytes: Uint8Array): Planes | undefined {
  try {
    const { libheif, image, orientation } = openFirstImage(compiled, bytes)
    if (image.has_alpha_channel() || orientation > 1) return undefined
    return decodePlanes(libheif, image.handle.$$.ptr)
  } catch {
    return undefined
  }
}

/**
 * Through the C functions. Their wrapper takes the colour planes for as tall as the picture, and throws when
 * that reaches past the end of the memory, as it does for most photos that a phone wrote in tiles.
 */
function decodePlanes(libheif: Libheif, handle: number): Planes | undefined {
  const [error, result] = [libheif._malloc(ERROR_LENGTH), libheif._malloc(4)]
  const numberAt = (address: number) => libheif.HEAPU32[address / 4]!
  const { heif_colorspace_YCbCr: colorspace, heif_chroma_420: chroma } = libheif
  libheif._heif_decode_image(error, handle, result, colorspace.value, chroma.value, 0)
  if (numberAt(error) !== 0) return undefined
  const image = numberAt(result)

  function planeOf(channel: number): Plane {
    const start = libheif._heif_image_get_plane_readonly2(image, channel, result)
    if (!start) throw new Error('No such plane')
    const bits = libheif._heif_image_get_bits_per_pixel_range(image, channel)
    const Samples = bits > 8 ? Uint16Array : Uint8Array
    const stride = numberAt(result) / Samples.BYTES_PER_ELEMENT
    const width = libheif._heif_image_get_width(image, channel)
    const height = libheif._heif_image_get_height(image, channel)
    return {
      samples: new Samples(libheif.HEAPU8.buffer, start, stride * height),
      width,
      height,
      stride,
      bits,
    }
  }
  return [planeOf(CHANNELS.luma), planeOf(CHANNELS.blue), planeOf(CHANNELS.red)]
}

/** Takes the padding out from between the rows, without a second copy of the picture. */
function closeUpRows(data: Uint8Array<ArrayBuffer>, rowLength: number, rows: number, stride: number) {
  if (stride !== rowLength) {
    for (let row = 1; row < rows; row++)
      data.copyWithin(row * rowLength, row * stride, row * stride + rowLength)
  }
  return new Uint8ClampedArray(data.buffer, data.byteOffset, rowLength * rows)
}
