import type { QueryClient } from '@tanstack/react-query'
import { profileQuery } from '#business/queries.ts'
import { cropOf } from '#composer/draft/crop-store.ts'
import { changeDraft, currentDraft, endDraft } from '#composer/draft/draft-store.ts'
import { wishedTime } from '#composer/draft/draft.ts'
import { createPageStore, usePageStore, usePageStoreField } from '#core/browser/page-store.ts'
import { defineTexts } from '#core/config/locale.ts'
import { refreshTopics } from '#core/data/topics.ts'
import { isChunkLoadError } from '#core/errors/error-kinds.ts'
import { reloadOffer } from '#core/errors/not-loaded.ts'
import { hasStaffRole } from '#core/session/account.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { pageLocale } from '#locale/page-locale.ts'
import { justMade } from '#posts/just-made.ts'
import { handOverSchedule } from '#posts/pending-schedule.ts'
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

async function createFromDraft(client: QueryClient, noText: boolean): Promise<string> {
  changeDraft({ wishId: currentDraft().wishId ?? crypto.randomUUID() })
  const draft = currentDraft()
  const crop = cropOf(draft)
  const [{ checkForm }, { createPost }] = await loadCreatePost()
  await checkForm(draft, noText, pageLocale())
  store.set({ ...store.get(), writingSince: Date.now() })
  const { post, videoFailure } = await createPost(client, { draft, crop, noText }, (uploadProgress) =>
    store.set({ ...store.get(), uploadProgress }),
  )
  const when = wishedTime(draft)
  if (when) handOverSchedule({ id: post.id, when })
  if (videoFailure) toast.error(videoFailure, { description: DRAFT_READY[pageLocale()] })
  else toast.success(DRAFT_READY[pageLocale()])
  return post.id
}

function tellFailure(client: QueryClient, error: unknown): void {
  const staff = hasStaffRole(client.getQueryData(profileQuery().queryKey)?.entitlement)
  store.set({ ...RESTING, error })
  const offer = isChunkLoadError(error) ? reloadOffer() : {}
  toast.error(creationFailureText(error, staff, pageLocale()), offer)
  // It may have been made all the same, or the person may work in another shop by now.
  void refreshTopics(client, ['posts'])
}

/** Makes a post of the draft, one at a time. A failure leaves the draft as it was. */
export async function shareDraft(
  client: QueryClient,
  noText: boolean,
  openPost: (id: string) => Promise<void>,
): Promise<void> {
  if (isCreating()) return
  store.set({ ...RESTING, isUnderWay: true })
  // The last failure no longer holds, and taking a step back would change the photo that is being drawn.
  toast.dismiss()
  let id: string
  try {
    id = await createFromDraft(client, noText)
  } catch (error) {
    return tellFailure(client, error)
  }

  void refreshTopics(client, ['posts'])
  justMade.set(id)
  // The draft stays on screen until the post's page has taken its place.
  await openPost(id).finally(() => {
    endDraft()
    store.set(RESTING)
  })
}
