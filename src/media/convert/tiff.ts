import UTIF from 'utif2'
import type { IFD } from 'utif2'
import { PHOTO_FAILURES } from '#media/failures.ts'
import type { Bytes } from './bytes.ts'
import { inksToRgba, isDisplayP3Profile, MAX_DECODED_PIXELS } from './colour.ts'
import type { DecodedPixels } from './colour.ts'
import { readTiffDirectories, TAGS } from './tiff-directory.ts'
import type { TiffDirectory } from './tiff-directory.ts'

const MODELS = { whiteIsZero: 0, blackIsZero: 1, rgb: 2, palette: 3, inks: 5, yCbCr: 6 }
const JPEG = 7
/** None, three kinds of fax, LZW, two kinds of JPEG, two of Deflate, PackBits. */
const COMPRESSIONS = [1, 2, 3, 4, 5, 6, JPEG, 8, 32_946, 32_773]

const valueOf = (page: TiffDirectory, tag: keyof typeof TAGS) => page[TAGS[tag]]?.[0]
const areaOf = (page: TiffDirectory) => (valueOf(page, 'width') ?? 0) * (valueOf(page, 'height') ?? 0)

/** The largest page of a TIFF file. */
export function readTiffPixels(bytes: Bytes): DecodedPixels {
  const pages = readTiffDirectories(bytes)
  const page = pages.reduce((best, next) => (areaOf(next) > areaOf(best) ? next : best), {})
  if (!isDecodable(page, bytes.length)) throw new Error(PHOTO_FAILURES.tiff)

  const image = describeForDecoder(page)
  try {
    UTIF.decodeImage(bytes.buffer, image)
    const data = new Uint8ClampedArray(UTIF.toRGBA8(image).buffer as ArrayBuffer)
    if (holdsInks(page)) inksToRgba(data)
    const profile = page[TAGS.colourProfile]
    const colorSpace = profile instanceof Uint8Array && isDisplayP3Profile(profile) ? 'display-p3' : 'srgb'
    return {
      data,
      width: image.width,
      height: image.height,
      colorSpace,
      orientation: valueOf(page, 'orientation'),
    }
  } catch (cause) {
    throw new Error(PHOTO_FAILURES.tiff, { cause })
  }
}

/** The decoder does not complain: what it does not know, or what is cut off, comes out black, empty or garbled. */
function isDecodable(page: TiffDirectory, fileLength: number): boolean {
  const offsets = page[TAGS.tileOffsets] ?? page[TAGS.stripOffsets]
  const lengths = page[TAGS.tileLengths] ?? page[TAGS.stripLengths]
  const samples = valueOf(page, 'samplesPerPixel') ?? 1
  return (
    areaOf(page) > 0 &&
    areaOf(page) <= MAX_DECODED_PIXELS &&
    COMPRESSIONS.includes(valueOf(page, 'compression') ?? 1) &&
    Object.values(MODELS).includes(valueOf(page, 'colourModel') ?? MODELS.rgb) &&
    (valueOf(page, 'planes') !== 2 || samples === 1) &&
    (valueOf(page, 'compression') !== JPEG || samples <= 3) &&
    (!holdsInks(page) || samples >= 4) &&
    offsets !== undefined &&
    offsets.every((offset, index) => offset + (lengths?.[index] ?? 0) <= fileLength)
  )
}

const holdsInks = (page: TiffDirectory) => valueOf(page, 'colourModel') === MODELS.inks

/** Two kinds of page only come out right when the decoder takes them for RGB. */
function describeForDecoder(page: TiffDirectory): IFD {
  const image = { ...page }
  if (valueOf(page, 'compression') === JPEG) {
    // Its JPEG reader answers three colours, whatever the page held.
    image[TAGS.colourModel] = [MODELS.rgb]
    image[TAGS.samplesPerPixel] = [3]
  } else if (holdsInks(page)) {
    // Its own way with inks needs a window. As "RGBA" the four are handed over untouched.
    image[TAGS.colourModel] = [MODELS.rgb]
  }
  return image as unknown as IFD
}
