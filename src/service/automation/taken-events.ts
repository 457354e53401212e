import type { WorkspaceId } from '#service/store/owner.ts'
import { collection } from '#service/store/store.ts'

/** Senders repeat an event for a day or two. */
const REMEMBERED = 5000

const taken = collection<string>('webhook-delivery', { sortBy: (at) => at, secret: true })

/** True once for each event. Call it in the transaction that takes the event, so that a failed one may come again. */
export function takeOnce(workspaceId: WorkspaceId, key: string): boolean {
  if (taken.get(workspaceId, key)) return false
  taken.put(workspaceId, key, new Date().toISOString())
  taken.keepLatest(workspaceId, REMEMBERED)
  return true
}
