import { createPageStore, usePageStore } from '#core/browser/page-store.ts'
import type { Crop } from '#media/formats.ts'
import { currentDraft } from './draft-store.ts'
import type { WordlessDraft } from './draft.ts'
import { aspectRatioOf, automaticCrop, frameOf } from './frame.ts'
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
export function cropOf(draft: WordlessDraft, byHand = handCrop.get()): Crop {
  const { size, storyMode } = frameOf(draft)
  return handCropOf(draft, byHand) ?? automaticCrop(draft.photoMeta, size, storyMode)
}

export function useCrop(draft: WordlessDraft): Crop {
  return cropOf(draft, usePageStore(handCrop))
}

export function changeCrop(crop: Crop): void {
  const draft = currentDraft()
  const before = cropOf(draft)
  if ((['x', 'y', 'scale'] as const).every((key) => Math.abs(crop[key] - before[key]) < SMALLEST_CHANGE))
    return
  handCrop.set({ crop, photo: draft.photo, aspectRatio: aspectRatioOf(frameOf(draft).size) })
  keep({ crop })
}
