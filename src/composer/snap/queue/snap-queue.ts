import { createPageStore } from '#core/browser/page-store.ts'
import { deviceStorage } from '#core/browser/storage.ts'
import { isRecord } from '#core/config/is-record.ts'
import { sessionStore } from '#core/session/session.ts'

export const SNAP_QUEUE_KEY = 'pelora-snap-queue'
/** For each person: each entry is a whole photo in the device's storage. */
const QUEUE_LENGTH = 2

export type QueueKind = 'snap' | 'shelf'

export interface SnapQueueEntry {
  id: string
  kind: QueueKind
  image: string
  spoken?: string
  at: number
  /** Who queued it. It waits for them. */
  userId?: string
}

function isSnapQueueEntry(item: unknown): item is SnapQueueEntry {
  if (!isRecord(item) || (item.kind !== 'snap' && item.kind !== 'shelf')) return false
  return typeof item.id === 'string' && typeof item.image === 'string' && typeof item.at === 'number'
}

/** Nobody's photo makes way for somebody else's. */
const latestOf = (queue: SnapQueueEntry[]) =>
  queue.filter(({ userId }, at) => {
    const andLater = queue.slice(at).filter((entry) => entry.userId === userId)
    return andLater.length <= QUEUE_LENGTH
  })

export function readSnapQueue(): SnapQueueEntry[] {
  const stored = deviceStorage.readJson(SNAP_QUEUE_KEY)
  return Array.isArray(stored) ? latestOf(stored.filter(isSnapQueueEntry)) : []
}

/** False when the device could not keep it. */
export const writeSnapQueue = (queue: SnapQueueEntry[]) =>
  deviceStorage.write(SNAP_QUEUE_KEY, JSON.stringify(latestOf(queue)))

/** The entry whose sheet is to work on it next. */
export const queueTurn = createPageStore<SnapQueueEntry | null>(null)

/** The kinds whose sheet shows a result that is not approved yet, and the entry that is being worked on. */
export const queueHolds = new Set<QueueKind | 'working'>()

/** Gives the turn to the person's oldest entry that may have it, and says of which kind that is. */
export function giveTurn(only?: QueueKind): QueueKind | undefined {
  if (!navigator.onLine || queueHolds.has('working')) return undefined
  const entry = readSnapQueue().find(
    ({ kind, userId }) =>
      userId === sessionStore.get().user?.id && kind === (only ?? kind) && !queueHolds.has(kind),
  )
  queueTurn.set(entry ?? null)
  return entry?.kind
}
