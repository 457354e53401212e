import { textAt } from './bytes.ts'
import { findExif } from './embedded-jpeg.ts'
import { readTiffDirectories, TAGS } from './tiff-directory.ts'

/** Canon's CR3 is no TIFF, but carries its first directory as one, in a box near the start. */
const CR3_DIRECTORY_BOX = 'CMT1'
const CR3_HEAD_LENGTH = 4096

const orientationIn = (tiff: Uint8Array) => readTiffDirectories(tiff)[0]?.[TAGS.orientation]?.[0]

/** How the camera was held, unless the preview says so itself: then the browser turns it. */
export function orientationLeftToApply(file: Uint8Array, preview: Uint8Array): number | undefined {
  const exif = findExif(preview)
  if (exif && orientationIn(exif)) return undefined
  const box = textAt(file, 4, 4) === 'ftyp' ? textAt(file, 0, CR3_HEAD_LENGTH).indexOf(CR3_DIRECTORY_BOX) : -1
  return orientationIn(box < 0 ? file : file.subarray(box + CR3_DIRECTORY_BOX.length))
}
