import type { Size } from './formats.ts'

/** Rows of red, green, blue and alpha bytes: an `ImageData`, or anything shaped like one. */
export interface Pixels extends Size {
  data: Uint8ClampedArray
}
