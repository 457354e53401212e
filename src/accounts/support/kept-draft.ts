/**
 * One request is being written, whether in the drawer or on the settings page. The tab keeps its texts, so that
 * they are still there after signing in again; they are shown to nobody but their writer.
 */
import { createPageStore, usePageStore } from '#core/browser/page-store.ts'
import { tabStorage } from '#core/browser/storage.ts'
import { isRecord } from '#core/config/is-record.ts'
import { sessionStore, useUser } from '#core/session/session.ts'
import { EMPTY_DRAFT, type SupportDraft } from './support-request.ts'

const SUPPORT_DRAFT_KEY = 'pelora-support-draft'

function readStored(): { writer?: unknown; draft: SupportDraft } {
  const stored = tabStorage.readJson(SUPPORT_DRAFT_KEY)
  const { writer, subject, message } = isRecord(stored) ? stored : {}
  const isUsable = typeof subject === 'string' && typeof message === 'string'
  return { writer, draft: isUsable ? { ...EMPTY_DRAFT, subject, message } : EMPTY_DRAFT }
}

const kept = createPageStore(readStored())

export function useSupportDraft(): SupportDraft {
  const { writer, draft } = usePageStore(kept)
  return useUser()?.id === writer ? draft : EMPTY_DRAFT
}

export function keepSupportDraft(draft: SupportDraft): void {
  const writer = sessionStore.get().user?.id
  kept.set({ writer, draft })
  const { subject, message } = draft
  tabStorage.write(SUPPORT_DRAFT_KEY, JSON.stringify({ writer, subject, message }))
}

/** Whatever was added while the request was on its way has not been sent, and stays. */
export function forgetSentDraft(sent: SupportDraft): void {
  if (kept.get().draft === sent) keepSupportDraft(EMPTY_DRAFT)
}
