import type { Size } from '#media/formats.ts'
import type { Rect } from '#media/geometry.ts'
import { BEFORE_ANCHOR, type Brand, type Mark } from './marks.ts'

const worthOf = ({ width, height }: Rect) => width ** 3 * height

/**
 * The largest part of a picture that none of the rectangles reaches into, rather wide than high: words are wide.
 * All of it, when they leave nothing.
 */
export function largestOpening({ width, height }: Size, taken: readonly Rect[]): Rect {
  const fromLeft = taken.toSorted((one, other) => one.x - other.x)
  const tops = new Set([0, ...taken.map((one) => one.y + one.height)])
  const bottoms = new Set([height, ...taken.map(({ y }) => y)])
  let largest: Rect | null = null
  for (const top of tops) {
    for (const bottom of bottoms) {
      if (top < 0 || bottom > height || bottom <= top) continue
      const between = fromLeft.filter((one) => one.y < bottom && one.y + one.height > top)
      let left = 0
      for (const next of [...between, { x: width, width: 0 }]) {
        const opening = { x: left, y: top, width: next.x - left, height: bottom - top }
        if (next.x > left && (!largest || worthOf(opening) > worthOf(largest))) largest = opening
        left = Math.max(left, next.x + next.width)
      }
    }
  }
  return largest ?? { x: 0, y: 0, width, height }
}

/** What a mark covers, in the layout's units. A fade covers nothing: words stand well on it. */
function takenBy(mark: Mark, { W, hasBadge, hasLogo }: Brand): Rect[] {
  switch (mark.kind) {
    case 'fade':
      return []
    case 'rect': {
      const { x, y, width, height, fill, lineWidth = 1 } = mark
      if (fill) return [{ x, y, width, height }]
      return [
        { x, y, width, height: lineWidth },
        { x, y: y + height, width, height: lineWidth },
        { x, y, width: lineWidth, height },
        { x: x + width, y, width: lineWidth, height },
      ]
    }
    case 'disc': {
      const side = 2 * mark.radius
      return [{ x: mark.x - mark.radius, y: mark.y - mark.radius, width: side, height: side }]
    }
    case 'path': {
      const across = mark.points.map(([x]) => x)
      const down = mark.points.map(([, y]) => y)
      const [x, y] = [Math.min(...across), Math.min(...down)]
      return [{ x, y, width: Math.max(...across) - x, height: Math.max(...down) - y }]
    }
    case 'text': {
      const { value, x = W / 2, y, maxWidth, font, align = 'left', upwards } = mark
      // Upright texts stand on a strip of their own.
      if (!value || upwards) return []
      const left = x - maxWidth * BEFORE_ANCHOR[align]
      return [{ x: left, y: y - font.size / 2, width: maxWidth, height: font.size }]
    }
    default: {
      const isDrawn = mark.kind === 'logo' ? hasLogo : hasBadge
      return isDrawn ? [{ x: mark.x, y: mark.y, width: mark.size, height: mark.size }] : []
    }
  }
}

/** Where a layout leaves the picture free for other words, in the layout's units. */
export function openingBetween(marks: readonly Mark[], brand: Brand): Rect {
  return largestOpening(
    { width: brand.W, height: brand.H },
    marks.flatMap((mark) => takenBy(mark, brand)),
  )
}
