import { createCanvas, releaseCanvas, type AnyCanvas } from '#media/canvas.ts'
import { failAsNotLoaded, isUnreadableInput, PHOTO_FAILURES } from '#media/failures.ts'
import type { ImageFormatKind, Size } from '#media/formats.ts'
import { readBytes } from './bytes.ts'
import type { Bytes } from './bytes.ts'
import type { DecodedPixels } from './colour.ts'
import { findEmbeddedJpeg } from './embedded-jpeg.ts'
import { orientationLeftToApply } from './raw.ts'
import { takeWebpOrientation } from './webp.ts'

/** An upright picture in memory. Whoever asked for it releases it. */
export interface DecodedImage extends Size {
  bitmap: CanvasImageSource
  /** Where the decoder has done the scaling too: the picture, opaque and at the master's size. */
  master?: AnyCanvas
  release: () => void
}

/** What a camera's file shows on a smaller page is a thumbnail. */
const SMALLEST_PREVIEW_EDGE = 640

/** For each EXIF orientation, the matrix that makes the picture upright. */
const TURNS: Record<number, [a: number, b: number, c: number, d: number]> = {
  2: [-1, 0, 0, 1],
  3: [-1, 0, 0, -1],
  4: [1, 0, 0, -1],
  5: [0, 1, 1, 0],
  6: [0, 1, -1, 0],
  7: [0, -1, -1, 0],
  8: [0, -1, 1, 0],
}

/** Our own decoders are heavy: each is loaded only for a file that the browser cannot read. */
export async function decodeImageByKind(file: Blob, kind: ImageFormatKind): Promise<DecodedImage> {
  if (kind === 'heic') return decodeInBrowser(file).catch(() => decodeHeif(file))
  if (kind === 'tiff') return decodeTiff(await readBytes(file))
  if (kind === 'raw') return decodeRaw(await readBytes(file))
  if (kind === 'webp') return decodeWebp(await readBytes(file))
  return decodeInBrowser(file)
}

async function decodeInBrowser(source: Blob | ImageData): Promise<DecodedImage> {
  // Follows the EXIF orientation by default; older browsers refuse the option that says so.
  const bitmap = await createImageBitmap(source)
  return { bitmap, width: bitmap.width, height: bitmap.height, release: () => bitmap.close() }
}

async function decodeWebp(bytes: Bytes): Promise<DecodedImage> {
  const orientation = takeWebpOrientation(bytes)
  return turnUpright(await decodeInBrowser(new Blob([bytes], { type: 'image/webp' })), orientation)
}

async function decodeHeif(file: Blob): Promise<DecodedImage> {
  const { readMaster, readPixels } = await import('./heif-in-browser.ts')
    .then((heif) => heif.loadHeifReader())
    .catch(failAsNotLoaded)
  const bytes = await readBytes(file)
  const scaled = readMaster(bytes)
  if (!scaled) return fromPixels(await readPixels(bytes))
  return { ...scaled, bitmap: scaled.master, release: () => releaseCanvas(scaled.master) }
}

async function decodeTiff(bytes: Bytes): Promise<DecodedImage> {
  const { readTiffPixels } = await import('./tiff.ts').catch(failAsNotLoaded)
  return fromPixels(readTiffPixels(bytes))
}

/** The camera's own preview has the colours that its owner saw; the sensor's data is never developed here. */
async function decodeRaw(bytes: Bytes): Promise<DecodedImage> {
  const range = findEmbeddedJpeg(bytes)
  if (range) {
    const preview = bytes.subarray(range.start, range.end)
    const image = await decodeInBrowser(new Blob([preview], { type: 'image/jpeg' })).catch(failAsRaw)
    return turnUpright(image, orientationLeftToApply(bytes, preview))
  }
  const page = await decodeTiff(bytes).catch((error: unknown) => {
    if (isUnreadableInput(error)) failAsRaw(error)
    throw error
  })
  if (Math.max(page.width, page.height) >= SMALLEST_PREVIEW_EDGE) return page
  page.release()
  throw new Error(PHOTO_FAILURES.raw)
}

async function fromPixels({
  data,
  width,
  height,
  colorSpace,
  orientation,
}: DecodedPixels): Promise<DecodedImage> {
  return turnUpright(await decodeInBrowser(new ImageData(data, width, height, { colorSpace })), orientation)
}

function turnUpright(image: DecodedImage, orientation = 1): DecodedImage {
  const turn = TURNS[orientation]
  if (!turn) return image
  const [width, height] = orientation >= 5 ? [image.height, image.width] : [image.width, image.height]
  try {
    const context = createCanvas(width, height)
    context.setTransform(...turn, width / 2, height / 2)
    context.drawImage(image.bitmap, -image.width / 2, -image.height / 2)
    return { bitmap: context.canvas, width, height, release: () => releaseCanvas(context.canvas) }
  } finally {
    image.release()
  }
}

function failAsRaw(cause: unknown): never {
  throw new Error(PHOTO_FAILURES.raw, { cause })
}
