import { MAX_CROP_SCALE } from '#media/crop.ts'
import type { Crop, Size } from '#media/formats.ts'
import { clamp, type Point } from '#media/geometry.ts'

const roundScale = (scale: number) => clamp(Math.round(scale * 100) / 100, 1, MAX_CROP_SCALE)

/** Zooming all the way out also centres the photo. */
export function zoomBy(crop: Crop, step: number): Crop {
  const scale = roundScale(crop.scale + step)
  return scale === 1 ? { x: 0, y: 0, scale } : { ...crop, scale }
}

/**
 * One finger drags, two pinch. Whenever a finger comes or goes the gesture starts anew from the crop as it is,
 * so nothing jumps. The crops it answers are not clamped to the frame yet.
 */
export class CropGesture {
  readonly #pointers = new Map<number, Point>()
  #start: { points: Point[]; crop: Crop } | null = null

  get active(): boolean {
    return this.#pointers.size > 0
  }

  down(id: number, point: Point, crop: Crop) {
    this.#pointers.set(id, point)
    this.#restart(crop)
  }

  up(id: number, crop: Crop) {
    if (this.#pointers.delete(id)) this.#restart(crop)
  }

  /** Null when the pointer takes no part in a drag or a pinch. */
  move(id: number, point: Point, frame: Size): Crop | null {
    if (!this.#start || !this.#pointers.has(id)) return null
    this.#pointers.set(id, point)
    const { points, crop } = this.#start
    const [first, second, third] = points
    if (!first || third) return null
    if (second) {
      const growth = spread([...this.#pointers.values()]) / (spread(points) || 1)
      return { ...crop, scale: roundScale(crop.scale * growth) }
    }
    return {
      x: crop.x + (point.x - first.x) / frame.width,
      y: crop.y + (point.y - first.y) / frame.height,
      scale: crop.scale,
    }
  }

  #restart(crop: Crop) {
    this.#start = { points: [...this.#pointers.values()], crop }
  }
}

function spread([one, other]: Point[]): number {
  return one && other ? Math.hypot(one.x - other.x, one.y - other.y) : 0
}
