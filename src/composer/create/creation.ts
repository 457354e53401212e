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
import { handOverSchedule } from '#posts/pending-schedule.ts'
import type { Post } from '#posts/post.ts'
import type { CreatedPost } from './create-post.ts'
import { creationFailureText } from './creation-failure.ts'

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

async function createFromDraft(client: QueryClient, noText: boolean): Promise<Post> {
  dropPicks()
  changeDraft({ wishId: currentDraft().wishId ?? crypto.randomUUID(), readEntry: historyEntry() })
  const draft = currentDraft()
  const handCrop = handCropOf(draft)
  const [{ checkForm }, { createPost }] = await loadCreatePost()
  await checkForm(draft, noText, pageLocale())
  store.set({ ...store.get(), writingSince: Date.now() })
  return tellReady(draft, await createPost(client, { draft, handCrop, noText }, reportProgress))
}

/** What a page asked for that has been loaded anew since. Undefined when its call never arrived. */
async function findAskedPost(client: QueryClient): Promise<Post | undefined> {
  store.set({ ...store.get(), writingSince: Date.now() })
  await keptPosts.ready()
  const draft = currentDraft()
  const [, { findCreatedPost }] = await loadCreatePost()
  const created = await findCreatedPost(client, draft, reportProgress)
  return created && tellReady(draft, created)
}

const reportProgress = (uploadProgress: number | null) => store.set({ ...store.get(), uploadProgress })

function tellReady(draft: Draft, { post, videoFailure }: CreatedPost): Post {
  const when = wishedTime(draft)
  if (when) handOverSchedule({ id: post.id, when })
  if (videoFailure) toast.error(videoFailure, { description: DRAFT_READY[pageLocale()] })
  else toast.success(DRAFT_READY[pageLocale()])
  return post
}

/** From now on the form is the person's again, who may change it. */
function release(error?: unknown): void {
  changeDraft({ jobId: null })
  store.set({ ...RESTING, error })
}

function tellFailure(client: QueryClient, error: unknown): void {
  const staff = hasStaffRole(client.getQueryData(profileQuery().queryKey)?.entitlement)
  release(error)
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

/** The form is free for the next product only once it is known what became of the last one. */
export async function resumeCreation(client: QueryClient, openPost: OpenPost): Promise<void> {
  if (currentDraft().jobId) await carryOut(client, () => findAskedPost(client), openPost)
}

async function carryOut(
  client: QueryClient,
  make: () => Promise<Post | undefined>,
  openPost: OpenPost,
): Promise<void> {
  if (isCreating()) return
  store.set({ ...RESTING, isUnderWay: true })
  // The last failure no longer holds, and taking a step back would change the photo that is being drawn.
  toast.dismiss()
  let post: Post | undefined
  try {
    post = await make()
  } catch (error) {
    return tellFailure(client, await withoutLine(error))
  }
  if (!post) return release()

  void refreshTopics(client, ['posts'])
  // The draft stays on screen until the post's page has taken its place.
  endKeptDraft()
  await openPost(post.id).finally(() => {
    endDraft()
    store.set(RESTING)
  })
}
