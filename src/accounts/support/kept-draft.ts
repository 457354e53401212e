import { usePageStore } from '#core/browser/page-store.ts'
import { typedStore } from '#core/typed/typed-store.ts'
import { EMPTY_SUPPORT_DRAFT, type SupportDraft } from './support-request.ts'

/** One request is being written, whether in the drawer or on the settings page. */
const draftStore = typedStore('support', EMPTY_SUPPORT_DRAFT)

export const useSupportDraft = () => usePageStore(draftStore)

export const keepSupportDraft = (draft: SupportDraft) => draftStore.set(draft)

/** Whatever was added while the request was on its way has not been sent, and stays. */
export function forgetSentDraft(sent: SupportDraft): void {
  if (draftStore.get() === sent) draftStore.set(EMPTY_SUPPORT_DRAFT)
}
