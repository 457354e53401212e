import { saveBeforeLeaving } from '#core/browser/leave-page.ts'
import { tabStorage } from '#core/browser/storage.ts'
import { isRecord } from '#core/config/is-record.ts'
import { sessionStore } from '#core/session/session.ts'
import { fetchBlob } from '#media/data-url.ts'
import { cropOf, storeCrop } from './crop-store.ts'
import { currentDraft } from './draft-store.ts'
import { EMPTY_DRAFT, FIRST_CHOICES, NO_WORDS, type DraftChoices, type DraftWords } from './draft.ts'

// Connecting an account and signing in again leave the page. Meanwhile the words and choices wait in the tab's
// storage, and the picked file, which is too large for that, in the browser's cache.

const PARKED_KEY = 'pelora-parked-draft'
const FILE_ADDRESS = '/parked-draft'
const PARKED_FIELDS = Object.keys({ ...NO_WORDS, ...FIRST_CHOICES })

interface ParkedDraft {
  fields: Partial<DraftWords & DraftChoices>
  /** Null when there was none, or the browser did not keep it. */
  file: Promise<File | null>
}

const ownerId = () => sessionStore.get().user?.id

function parkedFieldsOf(record: object): ParkedDraft['fields'] {
  return Object.fromEntries(Object.entries(record).filter(([key]) => PARKED_FIELDS.includes(key)))
}

/** Fails where the browser has no cache for this page, or no room in it. */
async function parkFile(key: string): Promise<void> {
  const { videoFile, photoMeta, photo } = currentDraft()
  const file = videoFile ?? photoMeta?.source ?? (photo && (await fetchBlob(photo)))
  if (!file) return
  const cache = await caches.open(PARKED_KEY)
  await cache.put(FILE_ADDRESS, new Response(file, { headers: { 'content-type': file.type, etag: key } }))
}

/** The cache is one for all tabs and holds one file: its key says whether that is still ours. */
async function takeFile(key: unknown, name: string): Promise<File | null> {
  const answer = await (await caches.open(PARKED_KEY)).match(FILE_ADDRESS)
  if (!answer || answer.headers.get('etag') !== key) return null
  const blob = await answer.blob()
  await caches.delete(PARKED_KEY)
  return new File([blob], name, { type: blob.type })
}

export async function parkDraft(): Promise<void> {
  const draft = currentDraft()
  const fileKey = String(Date.now())
  const fileName = (draft.videoFile ?? draft.photoMeta?.source)?.name ?? 'photo.jpg'
  tabStorage.write(
    PARKED_KEY,
    JSON.stringify({ ownerId: ownerId(), fields: parkedFieldsOf(draft), fileKey, fileName }),
  )
  storeCrop(cropOf(draft))
  await parkFile(fileKey).catch(() => undefined)
}

// A composer that was never opened in this page must not replace a draft that is still waiting.
saveBeforeLeaving(async () => {
  if (currentDraft() !== EMPTY_DRAFT) await parkDraft()
})

/** Answers once, and only to the person who left it. */
export function takeParkedDraft(): ParkedDraft | null {
  const parked = tabStorage.readJson(PARKED_KEY)
  if (!isRecord(parked)) return null
  tabStorage.remove(PARKED_KEY)
  const file = takeFile(parked.fileKey, String(parked.fileName)).catch(() => null)
  if (parked.ownerId !== ownerId() || !isRecord(parked.fields)) return null
  return { fields: parkedFieldsOf(parked.fields), file }
}

/** For a draft that has ended although the page was never left. */
export function dropParkedDraft(): void {
  takeParkedDraft()
}
