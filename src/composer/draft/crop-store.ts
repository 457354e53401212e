import { automaticCropOf } from '#composer/layout/automatic-crop.ts'
import type { BrandLayout } from '#composer/layout/brand-layout.ts'
import { createPageStore, usePageStore } from '#core/browser/page-store.ts'
import type { Crop } from '#media/formats.ts'
import { currentDraft } from './draft-store.ts'
import type { WordlessDraft } from './draft.ts'
import { aspectRatioOf, frameOf } from './frame.ts'
import { keep } from './kept-posts.ts'

const SMALLEST_CHANGE = 0.0001

/** Kept apart from the draft: it changes with every move of a finger, and few parts need to follow. */
const handCrop = createPageStore<{ crop: Crop; photo: string | null; aspectRatio: string } | null>(null)

/** A crop made by hand holds for its own photo and frame. */
export function handCropOf(draft: WordlessDraft, byHand = handCrop.get()): Crop | undefined {
  const holds = byHand?.photo === draft.photo && byHand.aspectRatio === aspectRatioOf(frameOf(draft).size)
  return holds ? byHand.crop : undefined
}

/** Any other photo or frame gets the automatic one. */
export function useCrop(draft: WordlessDraft, layout: BrandLayout): Crop {
  return handCropOf(draft, usePageStore(handCrop)) ?? automaticCropOf(draft, layout)
}

/** A press that leaves the photo as it is `shown` has made no crop. */
export function changeCrop(crop: Crop, shown?: Crop): void {
  const isSame = (key: keyof Crop) => shown && Math.abs(crop[key] - shown[key]) < SMALLEST_CHANGE
  if (isSame('x') && isSame('y') && isSame('scale')) return
  const draft = currentDraft()
  handCrop.set({ crop, photo: draft.photo, aspectRatio: aspectRatioOf(frameOf(draft).size) })
  keep({ crop })
}
