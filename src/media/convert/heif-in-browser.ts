import wasmUrl from 'libheif-js/libheif-wasm/libheif.wasm?url'
import { createCanvas } from '#media/canvas.ts'
import { fitWithin } from '#media/formats.ts'
import { heifColorSpace } from './colour.ts'
import { readHeifPixels, readHeifPlanes } from './heif.ts'
import { rgbaBands } from './planes.ts'

let compiled: WebAssembly.Module | undefined

/** Fetches the decoder's program the first time. A failed fetch is not remembered. */
export async function loadHeifReader() {
  const program = (compiled ??= await WebAssembly.compile(await (await fetch(wasmUrl)).arrayBuffer()))
  return {
    readPixels: (bytes: Uint8Array) => readHeifPixels(program, bytes),
    readMaster: (bytes: Uint8Array) => readMaster(program, bytes),
  }
}

/** An opaque image, drawn at the master's size, and the size that it has in the file. */
function readMaster(program: WebAssembly.Module, bytes: Uint8Array) {
  const planes = readHeifPlanes(program, bytes)
  if (!planes) return undefined
  const [{ width, height }] = planes
  const size = fitWithin(width, height)
  const colorSpace = heifColorSpace(bytes)
  // Kept in memory, not on the graphics card: it is filled in many small pieces and then encoded.
  const context = createCanvas(size.width, size.height, { willReadFrequently: true })
  for (const band of rgbaBands(planes, size))
    context.putImageData(new ImageData(band.data, size.width, band.height, { colorSpace }), 0, band.top)
  return { master: context.canvas, width, height }
}
