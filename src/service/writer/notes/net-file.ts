/*
 * Turns a net into bytes and back. Each table becomes a four-byte float scale and then one signed
 * byte per number; no lengths are stored, so both directions rely on `tablesOf` giving the same
 * order and sizes.
 */
import { emptyNet, tablesOf, type Net } from './net.ts'

/** A step of a byte is fine enough for each number, once its table's widest is known. */
export function packNet(net: Net): Uint8Array {
  const packed = tablesOf(net).map((table) => {
    const scale = table.reduce((widest, number) => Math.max(widest, Math.abs(number)), 0) / 127
    const steps = Int8Array.from(table, (number) => Math.round(number / scale))
    return Buffer.concat([new Uint8Array(Float32Array.of(scale).buffer), new Uint8Array(steps.buffer)])
  })
  return Buffer.concat(packed)
}

export function unpackNet(file: Uint8Array, makeTable?: Parameters<typeof emptyNet>[0]): Net {
  const net = emptyNet(makeTable)
  let at = file.byteOffset
  for (const table of tablesOf(net)) {
    // The slice copies, because a Float32Array cannot start at an offset that is not a multiple of
    // four.
    const [scale] = new Float32Array(file.buffer.slice(at, at + 4))
    const steps = new Int8Array(file.buffer, at + 4, table.length)
    steps.forEach((step, place) => (table[place] = step * scale!))
    at += 4 + table.length
  }
  return net
}
