import { groundOf, type PhotoMeta, type PickedFile, type WordlessDraft } from '#composer/draft/draft.ts'
import { frameOf, placeProduct } from '#composer/draft/frame.ts'
import { clampCrop, DEFAULT_CROP } from '#media/crop.ts'
import { PRODUCT_SHARE, type Crop, type FocusBox, type Size } from '#media/formats.ts'
import { clamp, type Rect } from '#media/geometry.ts'
import { clearOfLayout, clearOfStrips } from '#media/templates/strips.ts'
import type { BrandLayout } from './brand-layout.ts'

/** The search for the product often misses the ends of a wide one. */
const ROOM_AT_SIDES = 1.15
/** Nearer to filling the picture, all that room brings is a thin empty band, which looks like a fault. */
const WORTH_A_BAND = 0.92

function withRoom({ x, w, ...focus }: FocusBox): FocusBox {
  const width = Math.min(1, w * ROOM_AT_SIDES)
  return { ...focus, x: clamp(x + (w - width) / 2, 0, 1 - width), w: width }
}

/** Of the free part, for a product without background. */
const CUT_OUT_SHARE = 0.86
/** Of a Story's height: its line has room above. */
const STORY_PRODUCT_FROM = 0.27

/**
 * A product without background stands in the middle of the free part. An end that is missing, because its photo had cut
 * it off, lies at the edge. Where the editor has come so close that the product is larger, its sliders say what is seen.
 */
function placeCutOut(photo: PhotoMeta, frame: Size, free: Rect, { cutAt, edited }: PickedFile): Crop {
  const { zoom: closer = 1, ox = 0, oy = 0 } = edited?.change ?? {}
  const { focus } = photo
  const fit = Math.min(frame.width / photo.width, frame.height / photo.height)
  const filling = Math.min(free.width / (focus.w * photo.width), free.height / (focus.h * photo.height))
  const size = CUT_OUT_SHARE * Math.min(1, Math.max(focus.w, focus.h) / PRODUCT_SHARE)
  const zoom = Math.max(fit, closer * size * filling)
  const [width, height] = [photo.width * zoom, photo.height * zoom]

  const startIn = (start: number, room: number, end = 0, shown: number) =>
    start + (room / 2) * (1 + (room > 0 ? end : shown))
  const left = startIn(free.x, free.width - focus.w * width, cutAt?.x, ox)
  const top = startIn(free.y, free.height - focus.h * height, cutAt?.y, oy)
  const crop = {
    x: (left + (0.5 - focus.x) * width) / frame.width - 0.5,
    y: (top + (0.5 - focus.y) * height) / frame.height - 0.5,
    scale: zoom / fit,
  }
  return clampCrop(crop, photo.width, photo.height, frame.width, frame.height)
}

/**
 * The crop that shows the product best, clear of the strips of the layout. With `cover`, as in a Story, the photo fills what
 * these leave, whatever that cuts.
 */
export function automaticCrop(
  { photoMeta: photo, picked }: WordlessDraft,
  frame: Size,
  { useBuiltInLayout, layoutId, details, logoUrl }: BrandLayout,
  cover = false,
): Crop {
  if (!photo) return DEFAULT_CROP
  const drawn = [layoutId, details, logoUrl !== null, frame] as const
  if (picked?.cutAt) {
    const { y, height, ...sides } = useBuiltInLayout ? clearOfLayout(...drawn) : { x: 0, y: 0, ...frame }
    const top = cover ? Math.max(y, STORY_PRODUCT_FROM * frame.height) : y
    const free = { ...sides, y: top, height: y + height - top }
    return placeCutOut(photo, frame, free, picked)
  }
  const free = useBuiltInLayout ? clearOfStrips(...drawn) : undefined
  const filling = placeProduct(photo, frame, true, free)
  // Beside a photo, a band of blur looks like a broken upload.
  if (!groundOf({ photoMeta: photo })) return filling
  const roomy = placeProduct({ ...photo, focus: withRoom(photo.focus) }, frame, cover, free)
  // Of a finished design, nothing may be cut off.
  return photo.ground || roomy.scale < WORTH_A_BAND * filling.scale ? roomy : filling
}

/** For the draft's photo in its frame. */
export function automaticCropOf(draft: WordlessDraft, layout: BrandLayout): Crop {
  const { size, storyMode } = frameOf(draft)
  return automaticCrop(draft, size, layout, storyMode && !draft.picked?.isDesign)
}
