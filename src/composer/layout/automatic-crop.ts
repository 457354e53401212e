import type { PhotoMeta, WordlessDraft } from '#composer/draft/draft.ts'
import { frameOf, placeProduct } from '#composer/draft/frame.ts'
import { DEFAULT_CROP } from '#media/crop.ts'
import type { Crop, FocusBox, Size } from '#media/formats.ts'
import { clamp } from '#media/geometry.ts'
import { clearOfStrips } from '#media/templates/strips.ts'
import type { BrandLayout } from './brand-layout.ts'

/** The search for the product often misses the ends of a wide one. */
const ROOM_AT_SIDES = 1.15
/** Nearer to filling the picture, all that room brings is a thin empty band, which looks like a fault. */
const WORTH_A_BAND = 0.92

function withRoom({ x, w, ...focus }: FocusBox): FocusBox {
  const width = Math.min(1, w * ROOM_AT_SIDES)
  return { ...focus, x: clamp(x + (w - width) / 2, 0, 1 - width), w: width }
}

/**
 * The crop that shows the product best, clear of the strips of the layout. With `cover` the photo fills what these leave,
 * whatever that cuts.
 */
export function automaticCrop(
  photo: PhotoMeta | null,
  frame: Size,
  { useBuiltInLayout, layoutId, details, logoUrl }: BrandLayout,
  cover = false,
): Crop {
  if (!photo) return DEFAULT_CROP
  const free = useBuiltInLayout ? clearOfStrips(layoutId, details, logoUrl !== null, frame) : undefined
  if (!free) return placeProduct(photo, frame, cover)
  const filling = placeProduct(photo, frame, true, free)
  const roomy = placeProduct({ ...photo, focus: withRoom(photo.focus) }, frame, cover, free)
  return roomy.scale < WORTH_A_BAND * filling.scale ? roomy : filling
}

/** For the draft's photo in its frame. */
export function automaticCropOf(draft: WordlessDraft, layout: BrandLayout): Crop {
  const { size, storyMode } = frameOf(draft)
  return automaticCrop(draft.photoMeta, size, layout, storyMode && !draft.picked?.isDesign)
}
