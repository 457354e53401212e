import { createPageStore, usePageStore } from '#core/browser/page-store.ts'
import { onNextPerson } from '#core/session/session.ts'
import { EMPTY_DRAFT, NO_MEDIA, NO_WORDS, type Draft } from './draft.ts'

/** The post being made. It outlives the screen, and ends when the post is there or the form is cleared. */
const store = createPageStore(EMPTY_DRAFT)

/** Counts the times that the media were thrown away, so that a pick still under way knows it is not wanted. */
let mediaDrops = 0

export const currentDraft = store.get
export const countMediaDrops = () => mediaDrops

export function useDraft(): Draft {
  return usePageStore(store)
}

export function changeDraft(changes: Partial<Draft>): void {
  const before = store.get()
  const after = { ...before, ...changes }
  store.set(after)
  for (const key of ['photo', 'screenPhoto', 'videoUrl'] as const) {
    if (before[key] !== after[key] && before[key]?.startsWith('blob:')) URL.revokeObjectURL(before[key])
  }
}

/** Lets go of the photo or the video, and of every pick that has not finished. */
export function dropMedia(changes: Partial<Draft>): void {
  mediaDrops++
  changeDraft({ ...NO_MEDIA, ...changes })
}

export const clearDraft = () => dropMedia(NO_WORDS)
export const endDraft = () => dropMedia(EMPTY_DRAFT)

// One person's draft is not shown to the next.
onNextPerson(endDraft)
