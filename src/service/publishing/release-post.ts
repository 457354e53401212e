import { PLATFORM_IDS } from '#core/config/platforms.ts'
import { Refusal } from '#core/operations/refusal.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { transaction } from '#service/store/store.ts'
import { endAttempt, resumeDelivery } from './deliver.ts'
import { readDelivery, removeDelivery, type Slot } from './delivery.ts'
import { cancelPlan } from './planned.ts'

const ON_ITS_WAY = {
  tr: 'Bu gönderi şu anda yayınlanıyor. Birazdan yeniden dene.',
  en: 'This post is being published right now. Try again in a moment.',
}

const slotsOf = (workspaceId: WorkspaceId, postId: string): Slot[] =>
  PLATFORM_IDS.map((platform) => ({ workspaceId, postId, platform }))

/**
 * Afterwards nothing of the post is on its way, and its refs name every copy. An upload can be ended; what a
 * platform is being sent cannot be called back, so that is refused.
 */
export function haltDeliveries(workspaceId: WorkspaceId, postId: string): void {
  const open = slotsOf(workspaceId, postId).filter((slot) => readDelivery(slot).attempt)
  if (open.some((slot) => !readDelivery(slot).attempt?.uploadId)) throw new Refusal(ON_ITS_WAY, 409)
  for (const slot of open) if (!resumeDelivery(slot)) endAttempt(slot)
}

/** Before a post is deleted. */
export function releasePost(workspaceId: WorkspaceId, postId: string): void {
  transaction(() => {
    haltDeliveries(workspaceId, postId)
    cancelPlan(workspaceId, postId)
    slotsOf(workspaceId, postId).forEach(removeDelivery)
  })
}
