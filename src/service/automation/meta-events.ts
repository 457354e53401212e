/*
 * Takes in what Meta reports about connected accounts and keeps a short list of it for each shop.
 * A payload is checked, its entries are matched by handle to connections that have not expired,
 * and each event goes through `takeEvent`, which drops repeats, stores the event and hands it to
 * the features. All of this is one transaction, so an error in a feature also undoes the memory of
 * the delivery, and the event can be taken when it is sent again.
 */
import type { z } from 'zod'
import { hasExpired } from '#connections/expiry.ts'
import { checked } from '#core/operations/checked.ts'
import { everyConnection } from '#service/connections/connections.ts'
import { features } from '#service/features.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { collection, transaction } from '#service/store/store.ts'
import type { WebhookEvent } from '#shopdesk/automation/automation.ts'
import { eventsOf, type MetaEvent, metaPayload } from './meta-payload.ts'
import { recordRun } from './runs.ts'
import { takeOnce } from './taken-events.ts'

const KEPT_EVENTS = 50
const SUMMARY_LENGTH = 300

const PLATFORMS = new Map<string, MetaEvent['platform']>([
  ['instagram', 'instagram'],
  ['page', 'facebook'],
])

const events = collection<WebhookEvent>('webhook-event', { sortBy: (event) => event.receivedAt ?? '' })

/** Newest first. */
export const listWebhookEvents = (workspaceId: WorkspaceId) => events.list(workspaceId)

function takeEvent(workspaceId: WorkspaceId, objectType: string, event: MetaEvent): boolean {
  // For example `instagram/comments/c1`. A message that is taken back has the id of the message,
  // so its entry replaces the earlier one in the list.
  const id = `${objectType}/${event.eventType}/${event.id}`
  // That a message was taken back comes under the id of the message.
  if (!takeOnce(workspaceId, event.kind === 'takenBack' ? `${id}/taken-back` : id)) return false
  events.put(workspaceId, id, {
    id,
    eventType: event.eventType,
    objectType,
    senderId: event.senderId ?? null,
    senderName: event.senderName ?? null,
    summary: event.text.slice(0, SUMMARY_LENGTH) || null,
    receivedAt: new Date().toISOString(),
  })
  events.keepLatest(workspaceId, KEPT_EVENTS)
  for (const feature of features) feature.metaEvent?.(workspaceId, event)
  return true
}

/**
 * Hands each event to the shops that have its account connected, once. The webhook calls this when the signature
 * is right, and the sandbox without one. Answers how many events were new.
 */
export function takeMetaEvents(payload: z.input<typeof metaPayload>): number {
  const { object, entry: entries } = checked(metaPayload)(payload)
  const platform = PLATFORMS.get(object)
  if (!platform) return 0
  // Read once for the whole payload.
  const linked = everyConnection().filter(({ value }) => value.platform === platform && !hasExpired(value))

  return transaction(() => {
    const taken = new Map<WorkspaceId, number>()
    for (const entry of entries) {
      // More than one shop may have the same account connected, and each gets the event.
      for (const { owner } of linked.filter(({ value }) => value.handle === entry.id)) {
        // The filter does the work as well as the counting, so it must reach every event; `some`
        // would stop at the first new one.
        const count = eventsOf(entry, platform).filter((event) => takeEvent(owner, object, event)).length
        // A delivery of nothing but repeats records no run, and the last one keeps its count.
        if (count > 0) taken.set(owner, count + (taken.get(owner) ?? 0))
      }
    }
    for (const [workspaceId, count] of taken) recordRun(workspaceId, 'meta_webhook', count)
    // Counted for each shop: two new events for two shops make 4.
    return [...taken.values()].reduce((sum, count) => sum + count, 0)
  })
}
