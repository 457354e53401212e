/*
 * Reads a picture's width and height from its first bytes without decoding it. The sniffed format
 * picks the way: JPEG goes to `frameSizeOf`, WebP to `webpSize` by the name of its first chunk,
 * and the rest must have a PNG's `IHDR`.
 */
import type { Size } from '#media/formats.ts'
import { textAt, viewOf } from './bytes.ts'
import { frameSizeOf } from './embedded-jpeg.ts'
import { sniffImageFormat } from './sniff.ts'

function webpSize(view: DataView, kind: string): Size | undefined {
  // Each side is 24 bits and stored less one. The height starts at byte 27 but is read from 26 and
  // shifted, so that the four bytes end with the head at byte 29.
  if (kind === 'VP8X')
    return {
      width: (view.getUint32(24, true) & 0xffffff) + 1,
      height: (view.getUint32(26, true) >>> 8) + 1,
    }
  if (kind === 'VP8L') {
    // Behind a signature byte at 20, two fields of 14 bits follow each other, each a side less
    // one.
    const packed = view.getUint32(21, true)
    return { width: (packed & 0x3fff) + 1, height: ((packed >>> 14) & 0x3fff) + 1 }
  }
  if (kind !== 'VP8 ') return undefined
  // The side itself this time. The top two bits are a scaling hint and are masked off.
  return { width: view.getUint16(26, true) & 0x3fff, height: view.getUint16(28, true) & 0x3fff }
}

/** Of a JPEG, PNG or WebP, as its head says. Nothing where that says none, which no browser would show. */
export function pictureSize(file: Uint8Array): Size | undefined {
  const view = viewOf(file)
  const format = sniffImageFormat(file)
  // The same place serves both: a WebP's first chunk name, and a PNG's first chunk type behind 8
  // bytes of signature and 4 of length.
  const chunk = textAt(file, 12, 4)
  try {
    if (format === 'jpeg') return frameSizeOf(file)
    if (format === 'webp') return webpSize(view, chunk)
    return chunk === 'IHDR' ? { width: view.getUint32(16), height: view.getUint32(20) } : undefined
  } catch {
    // A `DataView` throws when it reads past its end, so a head that is cut short lands here.
    return undefined
  }
}
