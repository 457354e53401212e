import { textAt, viewOf } from './bytes.ts'

export const TAGS = {
  width: 't256',
  height: 't257',
  bitsPerSample: 't258',
  compression: 't259',
  colourModel: 't262',
  fillOrder: 't266',
  stripOffsets: 't273',
  orientation: 't274',
  samplesPerPixel: 't277',
  stripLengths: 't279',
  planes: 't284',
  predictor: 't317',
  palette: 't320',
  tileOffsets: 't324',
  tileLengths: 't325',
  extraSamples: 't338',
  sampleFormat: 't339',
  jpegTables: 't347',
  colourProfile: 't34675',
} as const

/** The tags of one page that hold bytes or whole numbers, under the keys that the TIFF decoder expects. */
export type TiffDirectory = Record<`t${number}`, Uint8Array | number[] | undefined>

const ENTRY_LENGTH = 12
/** By the type of an entry: byte, short, long and raw bytes. */
const VALUE_SIZES: Record<number, number> = { 1: 1, 3: 2, 4: 4, 7: 1 }

/**
 * The pages of a TIFF file, a camera file built like one, or EXIF data. The list ends where the file does, or
 * where it leads back to an earlier page; the decoder's own reader would go round for ever.
 */
export function readTiffDirectories(bytes: Uint8Array): TiffDirectory[] {
  const order = textAt(bytes, 0, 2)
  if (bytes.length < 8 || (order !== 'II' && order !== 'MM')) return []
  const view = viewOf(bytes)
  const numberAt = (at: number, size: number) =>
    size === 2 ? view.getUint16(at, order === 'II') : view.getUint32(at, order === 'II')

  function readValues(entry: number) {
    const size = VALUE_SIZES[numberAt(entry + 2, 2)]
    if (!size) return undefined
    const length = numberAt(entry + 4, 4)
    const start = size * length <= 4 ? entry + 8 : numberAt(entry + 8, 4)
    if (start + size * length > bytes.length) return undefined
    if (size === 1) return bytes.subarray(start, start + length)
    return Array.from({ length }, (_, index) => numberAt(start + index * size, size))
  }

  const directories = new Map<number, TiffDirectory>()
  for (let at = numberAt(4, 4); at && at + 2 <= bytes.length && !directories.has(at);) {
    const end = at + 2 + numberAt(at, 2) * ENTRY_LENGTH
    if (end + 4 > bytes.length) break
    const directory: TiffDirectory = {}
    for (let entry = at + 2; entry < end; entry += ENTRY_LENGTH) {
      directory[`t${numberAt(entry, 2)}`] = readValues(entry)
    }
    directories.set(at, directory)
    at = numberAt(end, 4)
  }
  return [...directories.values()]
}
