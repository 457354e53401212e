import { OPAQUE_FROM, type Size } from './formats.ts'

/** Less than this is a soft corner or a stray pixel, and not worth a PNG. */
const REAL_ALPHA_SHARE = 0.005

/** Rows of red, green, blue and alpha bytes: an `ImageData`, or anything shaped like one. */
export interface Pixels extends Size {
  data: Uint8ClampedArray
}

export function hasRealAlpha({ data, width, height }: Pixels): boolean {
  const clear = data.filter((value, index) => index % 4 === 3 && value < OPAQUE_FROM)
  return clear.length / (width * height) > REAL_ALPHA_SHARE
}
