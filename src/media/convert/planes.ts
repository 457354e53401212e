import type { Size } from '#media/formats.ts'

/** A picture's brightness, or one of its two colour differences, row after row. */
export interface Plane extends Size {
  samples: Uint8Array | Uint16Array
  /** Samples from one row to the next. */
  stride: number
  bits: number
}

/** Full-range BT.601 as in a JPEG, with one pair of differences for two by two pixels. */
export type Planes = readonly [luma: Plane, blue: Plane, red: Plane]

/** A whole sample. The loops below run over millions of them, so they count in integers. */
const ONE = 256
/** Even, so that the rows which share their colour stay together. */
const BAND_ROWS = 32

/** Where each of `count` equal parts of a length ends. */
function edgesOf(length: number, count: number): Int32Array {
  return Int32Array.from({ length: count }, (_, part) => Math.round(((part + 1) * length * ONE) / count))
}

function addRow(sums: Int32Array, row: Plane['samples'], weight: number): void {
  for (let x = 0, end = row.length; x < end; x++) sums[x] = (sums[x]! + Math.imul(row[x]!, weight)) | 0
}

/** A column that an edge runs through is shared between the samples on its two sides. */
function gatherColumns(shrunk: Uint8Array, columns: Int32Array, edges: Int32Array, weight: number): void {
  for (let x = 0, end = shrunk.length, column = 0, start = 0, given = 0; x < end; x++) {
    const edge = edges[x]!
    let sum = 0
    while (column < edge >> 8) sum = (sum + columns[column++]!) | 0
    const part = Math.imul(columns[column]!, edge & 255)
    shrunk[x] = (sum * ONE + part - given) / ((edge - start) * weight) + 0.5
    given = part
    start = edge
  }
}

/** Gives the plane's rows at a smaller size, in 8 bits. Each sample is the mean of the area that it covers. */
function shrinkRows({ samples, stride, bits, ...from }: Plane, to: Size): (row: number) => Uint8Array {
  const rowEdges = edgesOf(from.height, to.height)
  const columnEdges = edgesOf(from.width, to.width)
  const columns = new Int32Array(from.width + 1)
  const shrunk = new Uint8Array(to.width)

  return (row) => {
    const top = rowEdges[row - 1] ?? 0
    const bottom = rowEdges[row]!
    columns.fill(0)
    for (let y = Math.floor(top / ONE); y * ONE < bottom; y++) {
      const share = Math.min((y + 1) * ONE, bottom) - Math.max(y * ONE, top)
      addRow(columns, samples.subarray(y * stride, y * stride + from.width), share)
    }
    gatherColumns(shrunk, columns, columnEdges, ((bottom - top) * (2 ** bits - 1)) / 255)
    return shrunk
  }
}

function writeRgba(rgba: Uint8ClampedArray, luma: Uint8Array, blue: Uint8Array, red: Uint8Array): void {
  for (let x = 0, end = luma.length, at = 0; x < end; x++, at += 4) {
    const y = (luma[x]! << 10) + 512
    const cb = blue[x >> 1]! - 128
    const cr = red[x >> 1]! - 128
    rgba[at] = (y + 1436 * cr) >> 10
    rgba[at + 1] = (y - 352 * cb - 731 * cr) >> 10
    rgba[at + 2] = (y + 1815 * cb) >> 10
  }
}

/**
 * The picture's pixels at a size no larger than its own, a few rows at a time, so that no copy of the whole is
 * made on the way. Each band is overwritten by the next.
 */
export function* rgbaBands([luma, blue, red]: Planes, size: Size) {
  const half = { width: Math.ceil(size.width / 2), height: Math.ceil(size.height / 2) }
  const [lumaRow, blueRow, redRow] = [shrinkRows(luma, size), shrinkRows(blue, half), shrinkRows(red, half)]
  const rowLength = size.width * 4
  const band = new Uint8ClampedArray(rowLength * BAND_ROWS).fill(255)

  for (let top = 0; top < size.height; top += BAND_ROWS) {
    const height = Math.min(BAND_ROWS, size.height - top)
    for (let pair = 0; pair < height; pair += 2) {
      const [cb, cr] = [blueRow((top + pair) / 2), redRow((top + pair) / 2)]
      for (let row = pair; row < Math.min(pair + 2, height); row++)
        writeRgba(band.subarray(row * rowLength), lumaRow(top + row), cb, cr)
    }
    yield { top, height, data: band.subarray(0, height * rowLength) }
  }
}
