import type { Size } from '#media/formats.ts'
import type { Rect } from '#media/geometry.ts'
import { brandFrom } from './brand.ts'
import type { BrandTemplateOptions } from './catalog.ts'
import { marksFor } from './layouts.ts'
import { layoutScale, type Brand, type Mark } from './marks.ts'
import { largestOpening, openingBetween } from './opening.ts'

type LayoutOf = [layoutId: number, options: BrandTemplateOptions, hasLogo: boolean, size: Size]

function marksOf(...[layoutId, options, hasLogo, size]: LayoutOf): [marks: Mark[], brand: Brand] {
  const brand = brandFrom(options, size, hasLogo, () => 0)
  return [marksFor(layoutId, brand), brand]
}

/** From the layout's units. */
function inPixels({ x, y, width, height }: Rect, size: Size): Rect {
  const scale = layoutScale(size)
  return { x: x * scale, y: y * scale, width: width * scale, height: height * scale }
}

/**
 * What a layout's strips leave of a picture, where it has any. Only what is filled from edge to edge hides the photo:
 * cards, labels and words stand on it.
 */
export function clearOfStrips(...layout: LayoutOf): Rect | undefined {
  const [marks, { W: width, H: height }] = marksOf(...layout)
  const strips = marks
    .filter((mark) => mark.kind === 'rect')
    .filter((mark) => mark.fill && (mark.width >= width || mark.height >= height))
  return strips.length > 0 ? inPixels(largestOpening({ width, height }, strips), layout[3]) : undefined
}

/** What everything that a layout draws leaves of a picture. */
export function clearOfLayout(...layout: LayoutOf): Rect {
  return inPixels(openingBetween(...marksOf(...layout)), layout[3])
}
