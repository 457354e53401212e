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
const FAX = [2, 3, 4]
/** None, LZW, two of Deflate, PackBits. */
const LOSSLESS = [1, 5, 8, 32_946, 32_773]

/** What the decoder is known to read rightly: for each colour model, the bits of a pixel's samples. */
const LOSSLESS_KINDS = {
  [MODELS.whiteIsZero]: ['1', '4', '8', '16'],
  [MODELS.blackIsZero]: ['1', '2', '8', '16'],
  [MODELS.rgb]: ['8,8,8', '8,8,8,8', '16,16,16', '16,16,16,16'],
  [MODELS.palette]: ['1', '2', '4', '8'],
  [MODELS.inks]: ['8,8,8,8', '16,16,16,16'],
}
const FAX_KINDS = { [MODELS.whiteIsZero]: ['1'], [MODELS.blackIsZero]: ['1'] }
const JPEG_KINDS = { [MODELS.blackIsZero]: ['8'], [MODELS.rgb]: ['8,8,8'], [MODELS.yCbCr]: ['8,8,8'] }

const JPEG_START = [0xff, 0xd8]
const JPEG_END = [0xff, 0xd9]
/** The segment by which a JPEG says that its three colours are red, green and blue. */
const HOLDS_RGB = [0xff, 0xee, ...new TextEncoder().encode('\0\x0eAdobe\0\x64\0\0\0\0\0')]

const valueOf = (page: TiffDirectory, tag: keyof typeof TAGS) => page[TAGS[tag]]?.[0]
const areaOf = (page: TiffDirectory) => (valueOf(page, 'width') ?? 0) * (valueOf(page, 'height') ?? 0)

/** The largest page of a TIFF file. */
export function readTiffPixels(bytes: Bytes): DecodedPixels {
  const pages = readTiffDirectories(bytes)
  const page = pages.reduce((best, next) => (areaOf(next) > areaOf(best) ? next : best), {})
  if (!isKnownKind(page) || !isWhole(page, bytes.length)) throw new Error(PHOTO_FAILURES.tiff)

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

function kindsFor(compression: number): Record<number, string[]> {
  if (compression === JPEG) return JPEG_KINDS
  if (FAX.includes(compression)) return FAX_KINDS
  return LOSSLESS.includes(compression) ? LOSSLESS_KINDS : {}
}

/** The decoder does not complain: what it does not know comes out black, empty or garbled. */
function isKnownKind(page: TiffDirectory): boolean {
  const setting = (tag: keyof typeof TAGS) => valueOf(page, tag) ?? 1
  const bits = Array.from(
    { length: Math.min(setting('samplesPerPixel'), 5) },
    (_, sample) => page[TAGS.bitsPerSample]?.[sample] ?? setting('bitsPerSample'),
  )
  const model = valueOf(page, 'colourModel') ?? (bits[0] === 1 ? MODELS.whiteIsZero : MODELS.rgb)
  return (
    (kindsFor(setting('compression'))[model] ?? []).includes(bits.join()) &&
    setting('sampleFormat') === 1 &&
    (setting('fillOrder') === 1 || FAX.includes(setting('compression'))) &&
    (setting('planes') === 1 || bits.length === 1) &&
    (setting('predictor') === 1 || (setting('predictor') === 2 && setting('bitsPerSample') >= 8)) &&
    // A fourth sample of no stated meaning would be taken for transparency.
    setting('extraSamples') !== 0 &&
    (model !== MODELS.palette || page[TAGS.palette] !== undefined)
  )
}

/** Nor does it complain of a page that is cut off. */
function isWhole(page: TiffDirectory, fileLength: number): boolean {
  const offsets = page[TAGS.tileOffsets] ?? page[TAGS.stripOffsets]
  const lengths = page[TAGS.tileLengths] ?? page[TAGS.stripLengths]
  return (
    areaOf(page) > 0 &&
    areaOf(page) <= MAX_DECODED_PIXELS &&
    offsets !== undefined &&
    offsets.every((offset, index) => offset + (lengths?.[index] ?? 0) <= fileLength)
  )
}

const holdsInks = (page: TiffDirectory) => valueOf(page, 'colourModel') === MODELS.inks

/** Two kinds of page only come out right when the decoder takes them for RGB. */
function describeForDecoder(page: TiffDirectory): IFD {
  const image = { ...page }
  if (valueOf(page, 'compression') === JPEG) {
    if (valueOf(page, 'colourModel') === MODELS.rgb) {
      // The JPEG itself may not say so, and would be read as brightness and colour apart.
      const tables = page[TAGS.jpegTables] ?? [...JPEG_START, ...JPEG_END]
      image[TAGS.jpegTables] = [...JPEG_START, ...HOLDS_RGB, ...tables.slice(JPEG_START.length)]
    }
    // Its JPEG reader answers three colours, whatever the page held.
    image[TAGS.colourModel] = [MODELS.rgb]
    image[TAGS.samplesPerPixel] = [3]
  } else if (holdsInks(page)) {
    // Its own way with inks needs a window. As "RGBA" the four are handed over untouched.
    image[TAGS.colourModel] = [MODELS.rgb]
  }
  return image as unknown as IFD
}
