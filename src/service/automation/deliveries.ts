import type { WorkspaceId } from '#service/store/owner.ts'
import { collection } from '#service/store/store.ts'

/** Senders repeat an event for a day or two. */
const REMEMBERED = 5000

const deliveries = collection<string>('webhook-delivery', { sortBy: (at) => at, secret: true })

/** True once for each event. Ask it in the transaction that takes the event, so that a failed one may come again. */
export function isFirstDelivery(workspaceId: WorkspaceId, key: string): boolean {
  if (deliveries.get(workspaceId, key)) return false
  deliveries.put(workspaceId, key, new Date().toISOString())
  deliveries.keepLatest(workspaceId, REMEMBERED)
  return true
}
