import { createCanvas, type AnyCanvas } from '#media/canvas.ts'
import { fitWithin, PRODUCT_SHARE, type FocusBox } from '#media/formats.ts'
import type { Point } from '#media/geometry.ts'

const PROBE_SIDE = 256
const VISIBLE_FROM = 28
/** A product that was small in its photo takes less of the canvas: filling a post, it would be blurred. */
const LEAST_HEIGHT = 640
/** As wide as a plate seen from above, which is never quite as wide as high. */
const ROUND = 0.9
/** Most strips are at the bottom. */
const MIDDLE = 0.48

interface Span {
  start: number
  length: number
  /** -1 where it begins at the photo's edge, 1 where it ends there, 0 for neither or both. */
  cutAt: number
}

export interface CentredCutOut {
  canvas: AnyCanvas
  focus: FocusBox
  /** The edges of its photo that cut the product off: -1 for the left and the upper one, 1 for the right and the lower. */
  cutAt: Point
}

/** From the first to the last that is visible, as fractions. */
function spanOf(visible: boolean[]): Span {
  const [first, last] = [visible.indexOf(true), visible.lastIndexOf(true)]
  return {
    start: first / PROBE_SIDE,
    length: (last + 1 - first) / PROBE_SIDE,
    cutAt: Number(last === PROBE_SIDE - 1) - Number(first === 0),
  }
}

const LINE = Array.from({ length: PROBE_SIDE }, (_, at) => at)

/**
 * Puts a product without background into the middle of a new canvas, upright or square. On the photo's own it might lie
 * at the edge, behind a layout's strip. Null for a picture that reaches its edges, and is transparent at corners or in
 * holes.
 */
export function centreCutOut(photo: AnyCanvas): CentredCutOut | null {
  const probe = createCanvas(PROBE_SIDE, PROBE_SIDE, { willReadFrequently: true })
  probe.drawImage(photo, 0, 0, PROBE_SIDE, PROBE_SIDE)
  const { data } = probe.getImageData(0, 0, PROBE_SIDE, PROBE_SIDE)
  const isVisible = (x: number, y: number) => data[4 * (y * PROBE_SIDE + x) + 3]! >= VISIBLE_FROM
  const last = PROBE_SIDE - 1
  const edge = LINE.flatMap((at) => [
    isVisible(at, 0),
    isVisible(at, last),
    isVisible(0, at),
    isVisible(last, at),
  ])
  if (edge.filter(Boolean).length > edge.length / 2) return null
  const across = spanOf(LINE.map((x) => LINE.some((y) => isVisible(x, y))))
  const down = spanOf(LINE.map((y) => LINE.some((x) => isVisible(x, y))))

  const [productWidth, productHeight] = [across.length * photo.width, down.length * photo.height]
  const shape = productWidth > ROUND * productHeight ? 1 : 4 / 5
  const height = Math.max(LEAST_HEIGHT, Math.max(productHeight, productWidth / shape) / PRODUCT_SHARE)
  const size = fitWithin(height * shape, height)
  const zoom = size.height / height
  const context = createCanvas(size.width, size.height)
  const left = size.width / 2 - (across.start + across.length / 2) * photo.width * zoom
  const top = size.height * MIDDLE - (down.start + down.length / 2) * photo.height * zoom
  context.drawImage(photo, left, top, photo.width * zoom, photo.height * zoom)
  const [w, h] = [productWidth / height / shape, productHeight / height]
  return {
    canvas: context.canvas,
    focus: { x: 0.5 - w / 2, y: MIDDLE - h / 2, w, h },
    cutAt: { x: across.cutAt, y: down.cutAt },
  }
}
