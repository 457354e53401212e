import { createPageStore, usePageStore } from '#core/browser/page-store.ts'
import type { Crop } from '#media/formats.ts'
import { changeDraft, currentDraft } from './draft-store.ts'
import type { HandCrop, WordlessDraft } from './draft.ts'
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

export const useHandCrop = (draft: WordlessDraft) => handCropOf(draft, usePageStore(handCrop))

/** For the draft's frame, unless the crop says for which. */
export function changeCrop({ aspectRatio, ...crop }: HandCrop): void {
  const draft = currentDraft()
  const shape = aspectRatio ?? aspectRatioOf(frameOf(draft).size)
  handCrop.set({ crop, photo: draft.photo, aspectRatio: shape })
  keep({ crop: { ...crop, aspectRatio: shape } })
}

/** A press that leaves the photo as it is `shown` has made no crop. */
export function placeByHand(crop: Crop, shown: Crop): void {
  const isSame = (key: keyof Crop) => Math.abs(crop[key] - shown[key]) < SMALLEST_CHANGE
  if (isSame('x') && isSame('y') && isSame('scale')) return
  const { picked, formatChoice } = currentDraft()
  const { instagramPhoto, igFormat } = frameOf(currentDraft())
  if (picked && !picked.placedIn && instagramPhoto && formatChoice === 'auto')
    changeDraft({ picked: { ...picked, placedIn: igFormat } })
  changeCrop(crop)
}

/** The same part of the same canvas, whatever its size. */
function isFramedAlike(one: WordlessDraft, other: WordlessDraft): boolean {
  const shapeOf = ({ photoMeta }: WordlessDraft) => (photoMeta ? photoMeta.width / photoMeta.height : 0)
  return !one.picked?.cutAt === !other.picked?.cutAt && Math.abs(shapeOf(one) - shapeOf(other)) < 0.01
}

/** For a change that moves nothing in the photo: a crop made by hand stays. */
export async function keepingCrop(change: () => Promise<boolean>): Promise<boolean> {
  const before = currentDraft()
  const isDone = await change()
  const after = currentDraft()
  const crop = handCropOf({ ...after, photo: before.photo })
  if (isDone && crop && isFramedAlike(before, after)) changeCrop(crop)
  return isDone
}
