import { readFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'

/** The fixtures are 100 by 64 pixels, in four flat quarters. These are their colours, in reading order. */
export const QUARTERS = [
  [200, 60, 50],
  [60, 160, 80],
  [50, 90, 170],
  [128, 128, 128],
]

/** For a file field. */
export const photoPath = (name: string) =>
  fileURLToPath(new URL(`../fixtures/photos/${name}`, import.meta.url))

export function photo(name: string): Uint8Array<ArrayBuffer> {
  return new Uint8Array(readFileSync(photoPath(name)))
}

/** Bytes, lists of numbers and texts (a byte for each character) in a row. */
export function bytesOf(...parts: (string | ArrayLike<number>)[]): Uint8Array<ArrayBuffer> {
  const buffers = parts.map((part) =>
    typeof part === 'string' ? Buffer.from(part, 'latin1') : Uint8Array.from(part),
  )
  return new Uint8Array(Buffer.concat(buffers))
}

export const firstHalf = (bytes: Uint8Array) => bytes.slice(0, bytes.length / 2)

/** Where `tiffOf` puts the data. */
export const TIFF_DATA_OFFSET = 8

/** A little-endian TIFF: the data, then a directory for each page, with one short value for each tag. */
export function tiffOf(pages: Record<number, number>[], data: ArrayLike<number> = [], loops = false) {
  const short = (value: number) => [value & 255, value >> 8]
  const long = (value: number) => [...short(value & 0xffff), ...short(value >> 16)]
  const first = TIFF_DATA_OFFSET + data.length
  let next = first
  const directories = pages.flatMap((page, index) => {
    const entries = Object.entries(page).map(([tag, value]) => [
      ...short(Number(tag)),
      3,
      0,
      ...long(1),
      ...long(value),
    ])
    next += 2 + entries.length * 12 + 4
    const afterLast = loops ? first : 0
    return [...short(entries.length), ...entries.flat(), ...long(index < pages.length - 1 ? next : afterLast)]
  })
  return bytesOf('II*\0', long(first), data, directories)
}

/** The same JPEG with one more segment at its start. */
export function withSegment(jpeg: Uint8Array, code: number, content: Uint8Array) {
  const length = content.length + 2
  return bytesOf(jpeg.subarray(0, 2), [0xff, code, length >> 8, length & 255], content, jpeg.subarray(2))
}

export const withOrientation = (jpeg: Uint8Array, orientation: number) =>
  withSegment(jpeg, 0xe1, bytesOf('Exif\0\0', tiffOf([{ 274: orientation }])))

/** The fixture, with EXIF data behind the picture. */
export function turnedWebp(orientation: number) {
  const chunk = (name: string, ...content: ArrayLike<number>[]) => {
    const body = bytesOf(...content)
    return bytesOf(name, [body.length & 255, body.length >> 8, 0, 0], body, new Uint8Array(body.length % 2))
  }
  const holdsExif = 8
  const canvas = [holdsExif, 0, 0, 0, 99, 0, 0, 63, 0, 0]
  const picture = photo('quarters.webp').subarray(12)
  return chunk(
    'RIFF',
    bytesOf('WEBP'),
    chunk('VP8X', canvas),
    picture,
    chunk('EXIF', tiffOf([{ 274: orientation }])),
  )
}

/** A camera's file: its directory, the preview (made heavy enough to count), and larger data of the sensor. */
export function rawOf(preview: Uint8Array, orientation: number) {
  const sensor = bytesOf(
    [0xff, 0xd8, 0xff, 0xc3, 0, 2, 0xff, 0xda, 0, 2],
    new Uint8Array(50_000),
    [0xff, 0xd9],
  )
  return bytesOf(tiffOf([{ 274: orientation }]), withSegment(preview, 0xfe, new Uint8Array(33_000)), sensor)
}

/** How far the worst channel lies from what was expected; only the expected channels count. */
export function colourDistance(seen: number[][], expected: number[][]): number {
  return Math.max(
    ...expected.flatMap((colour, index) =>
      colour.map((value, channel) => Math.abs(value - seen[index]![channel]!)),
    ),
  )
}

export const photoDataUrl = (name: `${string}.${'jpg' | 'png'}`) =>
  `data:image/${name.endsWith('png') ? 'png' : 'jpeg'};base64,${Buffer.from(photo(name)).toString('base64')}`
