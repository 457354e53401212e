import type { QueryClient } from '@tanstack/react-query'
import { profileQuery } from '#business/queries.ts'
import { historyEntry } from '#composer/draft/address.ts'
import { handCropOf } from '#composer/draft/crop-store.ts'
import { changeDraft, currentDraft, dropPicks, endDraft, endKeptDraft } from '#composer/draft/draft-store.ts'
import { wishedTime, type Draft } from '#composer/draft/draft.ts'
import { keptPosts } from '#composer/draft/kept-posts.ts'
import { createPageStore, usePageStore, usePageStoreField } from '#core/browser/page-store.ts'
import { defineTexts } from '#core/config/locale.ts'
import { refreshTopics } from '#core/data/topics.ts'
import { isChunkLoadError } from '#core/errors/error-kinds.ts'
import { reloadOffer, withoutLine } from '#core/errors/not-loaded.ts'
import { hasStaffRole } from '#core/session/account.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { pageLocale } from '#locale/page-locale.ts'
import { justMade } from '#posts/just-made.ts'
import { handOverSchedule } from '#posts/pending-schedule.ts'
import type { CreatedPost } from './create-post.ts'
import { creationFailureText } from './creation-failure.ts'
import type { PostGenerationInput } from './generation-input.ts'

const DRAFT_READY = defineTexts({ tr: 'Taslak hazır', en: 'Draft ready' })

interface Creation {
  isUnderWay: boolean
  /** Null until the form has been checked, which may ask the person something. */
  writingSince: number | null
  uploadProgress: number | null
  /** Why the last attempt failed. */
  error: unknown
}

const RESTING: Creation = { isUnderWay: false, writingSince: null, uploadProgress: null, error: null }

/** Of the page, like the draft: whoever leaves and comes back finds the creation still running. */
const store = createPageStore(RESTING)

export const useCreation = () => usePageStore(store)
export const isCreating = () => store.get().isUnderWay
export const useIsCreating = () => usePageStoreField(store, 'isUnderWay')
export const forgetFailure = () => store.set({ ...store.get(), error: null })
export const loadCreatePost = () => Promise.all([import('./check-form.ts'), import('./create-post.ts')])

async function createFromDraft(client: QueryClient, noText: boolean): Promise<string> {
  dropPicks()
  changeDraft({ wishId: currentDraft().wishId ?? crypto.randomUUID(), readEntry: historyEntry() })
  const draft = currentDraft()
  const handCrop = handCropOf(draft)
  const [{ checkForm }, { createPost }] = await loadCreatePost()
  await checkForm(draft, noText, pageLocale())
  store.set({ ...store.get(), writingSince: Date.now() })
  return tellReady(draft, await createPost(client, { draft, handCrop, noText }, reportProgress))
}

async function resumeFromDraft(client: QueryClient, asked: PostGenerationInput): Promise<string> {
  const draft = currentDraft()
  store.set({ ...store.get(), writingSince: Date.now() })
  const [, { resumePost }] = await loadCreatePost()
  return tellReady(draft, await resumePost(client, draft, asked, reportProgress))
}

const reportProgress = (uploadProgress: number | null) => store.set({ ...store.get(), uploadProgress })

function tellReady(draft: Draft, { post, videoFailure }: CreatedPost): string {
  const when = wishedTime(draft)
  if (when) handOverSchedule({ id: post.id, when })
  if (videoFailure) toast.error(videoFailure, { description: DRAFT_READY[pageLocale()] })
  else toast.success(DRAFT_READY[pageLocale()])
  return post.id
}

function tellFailure(client: QueryClient, error: unknown): void {
  const staff = hasStaffRole(client.getQueryData(profileQuery().queryKey)?.entitlement)
  // The form is the person's again, who may change it.
  changeDraft({ asked: null })
  store.set({ ...RESTING, error })
  const offer = isChunkLoadError(error) ? reloadOffer() : {}
  toast.error(creationFailureText(error, staff, pageLocale()), offer)
  // It may have been made all the same, or the person may work in another shop by now.
  void refreshTopics(client, ['posts'])
}

type OpenPost = (id: string) => Promise<void>

/** Makes a post of the draft, one at a time. A failure leaves the draft as it was. */
export function shareDraft(client: QueryClient, noText: boolean, openPost: OpenPost): Promise<void> {
  return carryOut(client, () => createFromDraft(client, noText), openPost)
}

/** What a page asked for goes on after it was loaded anew: until then the form is not free for the next product. */
export async function resumeCreation(client: QueryClient, openPost: OpenPost): Promise<void> {
  await keptPosts.ready()
  const { asked } = currentDraft()
  if (asked) await carryOut(client, () => resumeFromDraft(client, asked), openPost)
}

async function carryOut(client: QueryClient, make: () => Promise<string>, openPost: OpenPost): Promise<void> {
  if (isCreating()) return
  store.set({ ...RESTING, isUnderWay: true })
  // The last failure no longer holds, and taking a step back would change the photo that is being drawn.
  toast.dismiss()
  let id: string
  try {
    id = await make()
  } catch (error) {
    return tellFailure(client, await withoutLine(error))
  }

  void refreshTopics(client, ['posts'])
  justMade.set(id)
  // The draft stays on screen until the post's page has taken its place.
  endKeptDraft()
  await openPost(id).finally(() => {
    endDraft()
    store.set(RESTING)
  })
}
