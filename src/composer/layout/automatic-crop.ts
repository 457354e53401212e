import { groundOf, type PhotoMeta, type WordlessDraft } from '#composer/draft/draft.ts'
import { frameOf, placeProduct } from '#composer/draft/frame.ts'
import { clampCrop, DEFAULT_CROP } from '#media/crop.ts'
import type { Crop, FocusBox, Size } from '#media/formats.ts'
import { clamp, type Point, type Rect } from '#media/geometry.ts'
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
/** More would blur a product that was small in its photo. */
const MOST_ENLARGED = 3
/** Of a Story's height: its line has room above. */
const STORY_PRODUCT_FROM = 0.27

type Span = [start: number, length: number]

/** Along one side of the frame: the shift that brings the product into the middle of `free`, or to the end that it leans on. */
function shiftInto(
  [start, room]: Span,
  [at, share]: Span,
  end: number,
  drawn: number,
  frame: number,
): number {
  const centre = start + room / 2 + (end * (room - share * drawn)) / 2
  return (centre + (0.5 - at - share / 2) * drawn) / frame - 0.5
}

/**
 * In the middle of the free part. An end that is missing, because its photo had cut it off, lies at the edge. The editor
 * may have come `closer`.
 */
function placeCutOut(photo: PhotoMeta, frame: Size, free: Rect, cutAt: Point, closer = 1): Crop {
  const { width, height, focus } = photo
  const fit = Math.min(frame.width / width, frame.height / height)
  const filling = Math.min(free.width / (focus.w * width), free.height / (focus.h * height))
  const zoom = Math.max(fit, Math.min(closer * CUT_OUT_SHARE * filling, MOST_ENLARGED))
  const crop = {
    x: shiftInto([free.x, free.width], [focus.x, focus.w], cutAt.x, width * zoom, frame.width),
    y: shiftInto([free.y, free.height], [focus.y, focus.h], cutAt.y, height * zoom, frame.height),
    scale: zoom / fit,
  }
  return clampCrop(crop, width, height, frame.width, frame.height)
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
    return placeCutOut(photo, frame, free, picked.cutAt, picked.edited?.change.zoom)
  }
  const free = useBuiltInLayout ? clearOfStrips(...drawn) : undefined
  if (!free) return placeProduct(photo, frame, cover)
  const filling = placeProduct(photo, frame, true, free)
  // Between photo and strip, a band of blur looks like a broken upload.
  if (!groundOf({ photoMeta: photo })) return filling
  const roomy = placeProduct({ ...photo, focus: withRoom(photo.focus) }, frame, cover, free)
  return roomy.scale < WORTH_A_BAND * filling.scale ? roomy : filling
}

/** For the draft's photo in its frame. */
export function automaticCropOf(draft: WordlessDraft, layout: BrandLayout): Crop {
  const { size, storyMode } = frameOf(draft)
  return automaticCrop(draft, size, layout, storyMode && !draft.picked?.isDesign)
}
