import { createPageStore, usePageStore } from '#core/browser/page-store.ts'
import type { MediaKind } from '#core/config/platforms.ts'
import {
  EMPTY_DRAFT,
  FIRST_CHOICES,
  mediaToRemake,
  NO_MEDIA,
  NO_WORDS,
  withoutMade,
  type Draft,
  type WordlessDraft,
} from './draft.ts'
import { keep, keptPosts, onOthersKept } from './kept-posts.ts'

/** The post being made. It outlives the screen and the page, and ends when the post is there or the form is cleared. */
const store = createPageStore(EMPTY_DRAFT)

/** Without the words, which change with every letter while most of the screen stays as it is. */
const wordless = createPageStore<WordlessDraft>(EMPTY_DRAFT)

/** Counts the times that the media were thrown away, so that a pick still under way knows it is not wanted. */
let mediaDrops = 0

/** Its post is there: what still changes on screen is not kept any more. */
let isMade = false

export const currentDraft = store.get
export const countMediaDrops = () => mediaDrops

export function useDraft(): Draft {
  return usePageStore(store)
}

export function useWordlessDraft(): WordlessDraft {
  return usePageStore(wordless)
}

const WORDLESS = Object.keys({ ...FIRST_CHOICES, ...NO_MEDIA }) as (keyof WordlessDraft)[]
const ADDRESSES = ['photo', 'screenPhoto', 'uneditedPhoto', 'editorLogo', 'videoUrl'] as const

function show(after: Draft): void {
  const before = store.get()
  store.set(after)
  if (WORDLESS.some((key) => before[key] !== after[key])) wordless.set(after)
  for (const key of ADDRESSES) {
    if (before[key] !== after[key] && before[key]?.startsWith('blob:')) URL.revokeObjectURL(before[key])
  }
}

function otherMediaAfter(before: Draft, { mediaKind = before.mediaKind }: Partial<Draft>) {
  if (mediaKind === before.mediaKind) return before.otherMedia
  const media = mediaToRemake(before)
  return media.waiting ? { ...media, crop: keptPosts.get().crop } : null
}

export function changeDraft(changes: Partial<Draft>): void {
  const before = store.get()
  const after = { ...before, otherMedia: otherMediaAfter(before, changes), ...changes }
  // Nearly the whole screen follows the draft, and would be drawn anew.
  if (Object.keys(changes).every((key) => before[key as keyof Draft] === after[key as keyof Draft])) return
  show(after)
  if (!isMade) keep({ ...withoutMade(after), ...(before.photo !== after.photo && { crop: null }) })
}

/** A photo that is still being prepared will not take the place of the one there. */
export function dropPicks(): void {
  mediaDrops++
}

/** Lets go of the photo or the video, and of every pick that has not finished. */
export function dropMedia(changes: Partial<Draft>): void {
  dropPicks()
  changeDraft({ ...NO_MEDIA, ...changes })
}

/** Brings back what was picked for this kind before. */
export function switchMediaKind(mediaKind: MediaKind): void {
  const { crop = null, ...media } = store.get().otherMedia ?? {}
  dropMedia({ ...media, mediaKind })
  keep({ crop })
}

/** The same link may fill the form again. */
export const clearDraft = () => dropMedia({ ...NO_WORDS, readQuery: '' })

export function endDraft(): void {
  isMade = false
  dropMedia(EMPTY_DRAFT)
}

/** For a draft that stays on screen a moment longer, and is not to be found by a page that is loaded anew. */
export function endKeptDraft(): void {
  keep({ ...EMPTY_DRAFT, crop: null })
  isMade = true
}

function takeUpKept(): void {
  const { unfinished: _others, crop: _crop, ...draft } = keptPosts.get()
  dropPicks()
  show(draft)
}
takeUpKept()
onOthersKept(takeUpKept)
