import type { Size } from '#media/formats.ts'
import { textAt, viewOf } from './bytes.ts'

const MARKER = 0xff
const START_OF_IMAGE = 0xd8
const END_OF_IMAGE = 0xd9
const START_OF_SCAN = 0xda
const APP1 = 0xe1
const FRAMES = [0xc0, 0xc1, 0xc2, 0xc3, 0xc5, 0xc6, 0xc7, 0xc9, 0xca, 0xcb, 0xcd, 0xce, 0xcf]
/** Tables, what programs have added, and comments: all that writers put before the frame. */
const isBeforeFrame = (code: number) => code === 0xc4 || (code >= 0xdb && code <= 0xfe)
/** Cameras pack the sensor's own data into frames of these kinds; no browser shows them. */
const LOSSLESS_FRAMES = [0xc3, 0xc7, 0xcb, 0xcf]

/** `end` is not part of it. */
export interface ByteSpan {
  start: number
  end: number
}

interface Segment extends ByteSpan {
  code: number
}

/** The largest of the previews that a camera writes into its RAW file. */
export function findEmbeddedJpeg(bytes: Uint8Array, minLength = 32_768): ByteSpan | undefined {
  let best: ByteSpan | undefined
  let start = findMarker(bytes, START_OF_IMAGE, 0)
  while (start >= 0) {
    const segments = readSegments(bytes, start)
    const end = endOfStream(bytes, segments.at(-1))
    const isPreview = end - start >= minLength && !segments.some(({ code }) => LOSSLESS_FRAMES.includes(code))
    if (isPreview && (!best || end - start > best.end - best.start)) best = { start, end }
    start = findMarker(bytes, START_OF_IMAGE, Math.max(end, start + 1))
  }
  return best
}

/** The EXIF data of a JPEG, which are laid out like a TIFF file. */
export function findExif(jpeg: Uint8Array): Uint8Array | undefined {
  const exif = readSegments(jpeg, 0).find(
    ({ code, start }) => code === APP1 && textAt(jpeg, start + 4, 6) === 'Exif\0\0',
  )
  return exif && jpeg.subarray(exif.start + 10, exif.end)
}

/** How large the picture is. A mark without a length could lead past the frame to another one, so it ends the search. */
export function frameSizeOf(jpeg: Uint8Array): Size | undefined {
  const first = readSegments(jpeg, 0).find(({ code }) => !isBeforeFrame(code))
  if (!first || !FRAMES.includes(first.code)) return undefined
  const view = viewOf(jpeg)
  return { height: view.getUint16(first.start + 5), width: view.getUint16(first.start + 7) }
}

/** The segments of the stream at `start`, up to its first scan or as far as they make sense. */
function readSegments(bytes: Uint8Array, start: number): Segment[] {
  const segments: Segment[] = []
  for (let at = start + 2; at + 4 < bytes.length && bytes[at] === MARKER;) {
    const code = bytes[at + 1]!
    const end = at + 2 + (code === END_OF_IMAGE ? 0 : bytes[at + 2]! * 256 + bytes[at + 3]!)
    segments.push({ code, start: at, end })
    if (code === START_OF_SCAN || code === END_OF_IMAGE) break
    at = end
  }
  return segments
}

/** -1 when the segments were no stream after all. */
function endOfStream(bytes: Uint8Array, last: Segment | undefined): number {
  if (last?.code === END_OF_IMAGE) return last.end
  if (last?.code !== START_OF_SCAN) return -1
  const marker = findMarker(bytes, END_OF_IMAGE, last.end)
  return marker < 0 ? bytes.length : marker + 2
}

function findMarker(bytes: Uint8Array, code: number, from: number): number {
  let at = bytes.indexOf(code, from + 1)
  while (at >= 0 && bytes[at - 1] !== MARKER) at = bytes.indexOf(code, at + 1)
  return at < 0 ? -1 : at - 1
}
