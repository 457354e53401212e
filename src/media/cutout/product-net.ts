import { env, InferenceSession, Tensor } from 'onnxruntime-web/wasm'
import type { Pixels } from '#media/pixels.ts'

/** The net looks at every picture as a square of this side. */
export const NET_SIDE = 320

/** Mean and spread of the red, green and blue that it was trained on. */
const COLOURS = [
  { mean: 0.485, spread: 0.229 },
  { mean: 0.456, spread: 0.224 },
  { mean: 0.406, spread: 0.225 },
]

/** Twice what the net needs, in WebAssembly's pages of 64 KB. */
const MOST_MEMORY = 8192

/** Tells of each pixel of a square picture how surely it is the subject's, from 0 to 1. */
export type ProductNet = (picture: Pixels) => Promise<Float32Array>

/** The runtime reserves 4 GB for whatever may come, which older iPhones refuse. */
async function withLessMemory<Result>(work: () => Promise<Result>): Promise<Result> {
  const { Memory } = WebAssembly
  WebAssembly.Memory = class extends Memory {
    constructor({ maximum = MOST_MEMORY, ...wish }: WebAssembly.MemoryDescriptor) {
      super({ ...wish, maximum: Math.min(maximum, MOST_MEMORY) })
    }
  }
  return work().finally(() => (WebAssembly.Memory = Memory))
}

/** A plane for each colour, relative to the brightest value of the picture. */
function planesOf({ data }: Pixels): Float32Array {
  const area = NET_SIDE * NET_SIDE
  const brightest = data.reduce((most, value, at) => (at % 4 < 3 ? Math.max(most, value) : most), 1)
  return new Float32Array(COLOURS.length * area).map((_, at) => {
    const colour = Math.floor(at / area)
    const { mean, spread } = COLOURS[colour]!
    return (data[(at % area) * 4 + colour]! / brightest - mean) / spread
  })
}

export async function openProductNet(runtime: ArrayBuffer, model: ArrayBuffer): Promise<ProductNet> {
  env.wasm.numThreads = 1
  env.wasm.wasmBinary = runtime
  const session = await withLessMemory(() => InferenceSession.create(model))
  const input = session.inputNames[0]!
  // The others are what it thought on the way.
  const output = session.outputNames[0]!

  return async (picture) => {
    const planes = new Tensor('float32', planesOf(picture), [1, COLOURS.length, NET_SIDE, NET_SIDE])
    const answer = await session.run({ [input]: planes }, [output])
    return answer[output]!.data as Float32Array
  }
}
