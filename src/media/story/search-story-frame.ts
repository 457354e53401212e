import { tryCreateCanvas } from '#media/canvas.ts'
import { luma } from '#media/color.ts'
import { drawLayoutAndMarks } from '#media/compose/compose-picture.ts'
import type { PostImageRequest } from '#media/compose/request.ts'
import { DEFAULT_CROP, placePhoto } from '#media/crop.ts'
import { drawFramedPhoto } from '#media/draw-photo.ts'
import type { PhotoChange } from '#media/editor/photo-edit.ts'
import { withPhotoAt } from '#media/editor/render-edited-photo.ts'
import { INSTAGRAM_FORMATS, type FocusBox, type Size } from '#media/formats.ts'
import type { Rect } from '#media/geometry.ts'
import { withCanvas } from '#media/render.ts'
import { findStoryTextSpot, type StorySpot } from './story-spot.ts'

const SAMPLE_WIDTH = 54
/** The share of the frame's height that stays free above and below the line. */
const GAP = 0.015

export interface StoryFrame {
  /** The picture on which the line will stand. */
  request: PostImageRequest
  /** What the editor is about to make of its photo. */
  photoEdit?: PhotoChange
  /** As fractions of the photo, once it is edited. */
  avoid: FocusBox[]
}

/** What lies outside the layout's opening, and the editor's logo and words, as fractions of the frame. */
async function takenOf(request: PostImageRequest, { width, height }: Size): Promise<FocusBox[]> {
  const { opening, places } = await withCanvas({ width, height, willReadFrequently: true }, (ctx) =>
    drawLayoutAndMarks(ctx, { ...request, templateAutoColor: false }),
  )
  const [right, bottom] = [opening.x + opening.width, opening.y + opening.height]
  const around: Rect[] = [
    { x: 0, y: 0, width, height: opening.y },
    { x: 0, y: bottom, width, height: height - bottom },
    { x: 0, y: 0, width: opening.x, height },
    { x: right, y: 0, width: width - right, height },
  ]
  return [...around, ...places].map((place) => ({
    x: place.x / width,
    y: place.y / height - GAP,
    w: place.width / width,
    h: place.height / height + 2 * GAP,
  }))
}

/** Draws the Story very small and looks for room for its line. */
export async function searchStoryFrame({ request, photoEdit, avoid }: StoryFrame): Promise<StorySpot> {
  const size = request.size ?? INSTAGRAM_FORMATS.story
  const crop = request.crop ?? DEFAULT_CROP
  const taken = await takenOf(request, size)
  const sampleHeight = Math.round((SAMPLE_WIDTH * size.height) / size.width)
  return withPhotoAt(request.photoDataUrl, photoEdit, 4 * sampleHeight, (photo) => {
    const ctx = tryCreateCanvas(SAMPLE_WIDTH, sampleHeight, { willReadFrequently: true })
    if (!ctx) return findStoryTextSpot([], 0, 0, [], taken)

    ctx.scale(SAMPLE_WIDTH / size.width, sampleHeight / size.height)
    drawFramedPhoto(ctx, photo, size.width, size.height, crop, request.ground)
    const { data } = ctx.getImageData(0, 0, SAMPLE_WIDTH, sampleHeight)
    const grey = Uint8Array.from({ length: data.length / 4 }, (_, pixel) =>
      Math.round(luma(data[pixel * 4]!, data[pixel * 4 + 1]!, data[pixel * 4 + 2]!)),
    )

    const place = placePhoto(photo, size, crop)
    const inFrame = avoid.map((box) => ({
      x: (place.x + box.x * place.width) / size.width,
      y: (place.y + box.y * place.height) / size.height,
      w: (box.w * place.width) / size.width,
      h: (box.h * place.height) / size.height,
    }))
    return findStoryTextSpot(grey, SAMPLE_WIDTH, sampleHeight, inFrame, taken)
  })
}
