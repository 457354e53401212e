import { DEFAULT_FOCUS_BOX } from '#media/formats.ts'
import type { FocusBox } from '#media/formats.ts'

const FLAT_ENERGY_PER_PIXEL = 2
const SMALLEST_SIDE = 0.05

/** Where the product sits: the box that holds most of a grey thumbnail's edges, the middle counting more. */
export function findFocusBox(grey: ArrayLike<number>, width: number, height: number, keep = 0.8): FocusBox {
  if (width < 3 || height < 3 || grey.length < width * height) return DEFAULT_FOCUS_BOX
  const columns = new Float64Array(width)
  const rows = new Float64Array(height)
  let total = 0
  for (let y = 1; y < height - 1; y++) {
    for (let x = 1; x < width - 1; x++) {
      const at = y * width + x
      const gx = grey[at + 1]! - grey[at - 1]!
      const gy = grey[at + width]! - grey[at - width]!
      const offCentre = ((x / width - 0.5) * 2) ** 2 + ((y / height - 0.5) * 2) ** 2
      const energy = Math.sqrt(gx * gx + gy * gy) * (1.15 - (0.3 * offCentre) / 2)
      columns[x]! += energy
      rows[y]! += energy
      total += energy
    }
  }
  if (total < FLAT_ENERGY_PER_PIXEL * width * height) return DEFAULT_FOCUS_BOX

  const cut = (total * (1 - keep)) / 2
  const [x, w] = trimProfile(columns, cut)
  const [y, h] = trimProfile(rows, cut)
  return { x, y, w, h }
}

/** What remains when less than `cut` is taken from each end: start and length, as fractions. */
function trimProfile(profile: Float64Array, cut: number): [start: number, length: number] {
  let first = 0
  let last = profile.length - 1
  for (let passed = 0; first < last && passed + profile[first]! < cut; first++) passed += profile[first]!
  for (let passed = 0; last > first && passed + profile[last]! < cut; last--) passed += profile[last]!
  return [first / profile.length, Math.max(SMALLEST_SIDE, (last + 1 - first) / profile.length)]
}
