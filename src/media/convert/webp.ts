import { textAt, viewOf, type Bytes } from './bytes.ts'
import { readTiffDirectories, TAGS } from './tiff-directory.ts'

const FIRST_CHUNK = 12
const CHUNK_HEAD = 8
const JPEG_PREFIX = 'Exif\0\0'

/**
 * How the camera was held, taken out of the file: some browsers turn a WebP photo by it and others do not. A chunk
 * whose name they do not know is passed over by all.
 */
export function takeWebpOrientation(file: Bytes): number | undefined {
  const view = viewOf(file)
  for (let at = FIRST_CHUNK; at + CHUNK_HEAD <= file.length;) {
    const start = at + CHUNK_HEAD
    const length = view.getUint32(at + 4, true)
    if (textAt(file, at, 4) === 'EXIF') {
      file.fill(0x20, at, at + 4)
      // Some writers leave in place what stands before the data in a JPEG.
      const skip = textAt(file, start, JPEG_PREFIX.length) === JPEG_PREFIX ? JPEG_PREFIX.length : 0
      return readTiffDirectories(file.subarray(start + skip, start + length))[0]?.[TAGS.orientation]?.[0]
    }
    at = start + length + (length % 2)
  }
  return undefined
}
