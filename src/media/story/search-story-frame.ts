import { tryCreateCanvas } from '#media/canvas.ts'
import { luma } from '#media/color.ts'
import { placePhoto } from '#media/crop.ts'
import { drawFramedPhoto } from '#media/draw-photo.ts'
import type { Crop, FocusBox, Size } from '#media/formats.ts'
import { withPicture } from '#media/load-image.ts'
import { findStoryTextSpot, type StorySpot } from './story-spot.ts'

const SAMPLE_WIDTH = 54

interface StoryFrameSearch {
  photoDataUrl: string
  size: Size
  crop: Crop
  /** As fractions of the photo. */
  avoid: FocusBox[]
  /** As fractions of the frame. */
  taken?: FocusBox[]
}

/** Draws the Story very small and looks for room for its line. */
export function searchStoryFrame({
  photoDataUrl,
  size,
  crop,
  avoid,
  taken = [],
}: StoryFrameSearch): Promise<StorySpot> {
  return withPicture(photoDataUrl, (photo) => {
    const sampleHeight = Math.round((SAMPLE_WIDTH * size.height) / size.width)
    const ctx = tryCreateCanvas(SAMPLE_WIDTH, sampleHeight, { willReadFrequently: true })
    if (!ctx) return findStoryTextSpot([], 0, 0, [])

    ctx.scale(SAMPLE_WIDTH / size.width, sampleHeight / size.height)
    drawFramedPhoto(ctx, photo, size.width, size.height, crop)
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
    return findStoryTextSpot(grey, SAMPLE_WIDTH, sampleHeight, [...inFrame, ...taken])
  })
}
