import wasmUrl from 'libheif-js/libheif-wasm/libheif.wasm?url'
import { readHeifPixels } from './heif.ts'

let compiled: WebAssembly.Module | undefined

/** Fetches the decoder's program the first time. A failed fetch is not remembered. */
export async function loadHeifReader() {
  const program = (compiled ??= await WebAssembly.compile(await (await fetch(wasmUrl)).arrayBuffer()))
  return (bytes: Uint8Array) => readHeifPixels(program, bytes)
}
