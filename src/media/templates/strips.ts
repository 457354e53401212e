import type { Size } from '#media/formats.ts'
import type { Rect } from '#media/geometry.ts'
import { brandFrom } from './brand.ts'
import type { BrandTemplateOptions } from './catalog.ts'
import { marksFor } from './layouts.ts'
import { layoutScale } from './marks.ts'
import { largestOpening } from './opening.ts'

/**
 * What a layout's strips leave of a picture, where it has any. Only what is filled from edge to edge hides the photo:
 * cards, labels and words stand on it.
 */
export function clearOfStrips(
  layoutId: number,
  options: BrandTemplateOptions,
  hasLogo: boolean,
  size: Size,
): Rect | undefined {
  const brand = brandFrom(options, size, hasLogo, () => 0)
  const { W: width, H: height } = brand
  const strips = marksFor(layoutId, brand)
    .filter((mark) => mark.kind === 'rect')
    .filter((mark) => mark.fill && (mark.width >= width || mark.height >= height))
  if (strips.length === 0) return undefined
  const { x, y, ...free } = largestOpening({ width, height }, strips)
  const scale = layoutScale(size)
  return { x: x * scale, y: y * scale, width: free.width * scale, height: free.height * scale }
}
