import type { Size } from './formats.ts'

/** One pass along every line. A running sum makes it cost the same for any radius. */
function blurLines(values: Float32Array, radius: number, length: number, step: number, lineStep: number) {
  const blurred = new Float32Array(values.length)
  const last = length - 1
  for (let line = 0; line < values.length / length; line++) {
    const start = line * lineStep
    let sum = 0
    for (let at = -radius; at <= radius; at++) sum += values[start + Math.min(last, Math.max(0, at)) * step]!
    for (let at = 0; at < length; at++) {
      blurred[start + at * step] = sum / (2 * radius + 1)
      sum += values[start + Math.min(last, at + radius + 1) * step]!
      sum -= values[start + Math.max(0, at - radius) * step]!
    }
  }
  return blurred
}

/** The mean of the square around each value of one channel. Beyond the edge, the edge's values repeat. */
export function boxBlur(values: Float32Array, { width, height }: Size, radius: number): Float32Array {
  return blurLines(blurLines(values, radius, width, 1, width), radius, height, width, 1)
}
