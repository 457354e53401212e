import { forgetFailure } from '#composer/create/creation.ts'
import { draftFromQuery } from '#composer/draft/address.ts'
import { currentDraft, dropMedia } from '#composer/draft/draft-store.ts'
import { EMPTY_DRAFT, NO_WORDS, withoutCard, type Draft } from '#composer/draft/draft.ts'
import { keep, keptPosts, type KeptPost } from '#composer/draft/kept-posts.ts'
import { forgetSheets } from '#composer/tools/tool-store.ts'
import { usePageStoreField } from '#core/browser/page-store.ts'

const MOST_KEPT = 5

export const useUnfinished = () => usePageStoreField(keptPosts, 'unfinished')

export function putAside(post: KeptPost): void {
  keep({ unfinished: [post, ...keptPosts.get().unfinished].slice(0, MOST_KEPT) })
}

/** Behind the others, so that going on and on comes to each of them. */
export function putLast(post: KeptPost): void {
  keep({ unfinished: [...keptPosts.get().unfinished, post] })
}

export function forget(post: KeptPost): void {
  keep({ unfinished: keptPosts.get().unfinished.filter((other) => other !== post) })
}

/** Without what a card has brought, whose price may be another by now. */
export function wordsOf(draft: Draft): string {
  const words = { ...draft, ...withoutCard(draft) }
  return JSON.stringify(Object.keys(NO_WORDS).map((name) => words[name as keyof typeof NO_WORDS]))
}

/** Words that its link has brought are nothing that anybody would come back for. */
const isTyped = (draft: Draft) =>
  wordsOf(draft) !== wordsOf({ ...EMPTY_DRAFT, ...draftFromQuery(draft.readQuery, Date.now()) })

/** A product's card can bring its words and photo again. */
export function isWorkedOn(post: KeptPost): boolean {
  const { waiting, crop } = post
  const isAsBrought = waiting?.broughtWith === wordsOf(post) && !waiting.marks && !crop
  return !isAsBrought && (waiting !== null || isTyped(post))
}

/** Begins another post. What was done on this one waits beside it. */
export function startAnother(setAside = putAside): void {
  const { unfinished: _others, ...post } = keptPosts.get()
  if (isWorkedOn(post)) setAside(post)
  const { platforms, includeFacebook, defaultPlatformPicked, readEntry } = post
  forgetFailure()
  forgetSheets()
  dropMedia({ ...EMPTY_DRAFT, platforms, includeFacebook, defaultPlatformPicked, readEntry })
}

export function goOnWith(post: KeptPost, setAside = putAside): void {
  forget(post)
  startAnother(setAside)
  const { crop, ...draft } = post
  // The link in the address has been taken over already.
  dropMedia({ ...draft, readEntry: currentDraft().readEntry })
  keep({ crop })
}
