import type { Bilingual } from '#core/config/locale.ts'
import { PLATFORM_IDS, type PlatformId } from '#core/config/platforms.ts'
import { HOUR_MS } from '#locale/dates.ts'
import type { ByPlatform } from '#platforms/caption/sections.ts'
import type { PlatformRefusal } from '#posts/post.ts'
import { findCopyByReference, type Submission } from '#service/sandbox/copies.ts'
import { isForLackOfAccount } from '#service/sandbox/platform.ts'
import type { UserId, WorkspaceId } from '#service/store/owner.ts'
import { collection } from '#service/store/store.ts'

const MOST_LATE_MS = 3 * HOUR_MS

/** "Tonight at half price" is no longer true by then, so nothing sends it unasked. */
export const isTooLate = (plannedFor: string) => Date.now() - Date.parse(plannedFor) > MOST_LATE_MS

/** One post on one platform. */
export interface Slot {
  workspaceId: WorkspaceId
  postId: string
  platform: PlatformId
}

export type DeliveryOutcome =
  | { ok: true; message: Bilingual; copyId: string; commentsClosed: boolean }
  | { ok: false; message: Bilingual }

/** Written before the platform hears of it, and taken away only once its outcome is known. */
export interface Attempt {
  key: string
  submission: Submission
  startedAt: string
  /** Set when a device brings the video to the platform itself. */
  uploadId?: string
  /** Who shared it by hand, and is told how it ended. A plan tells of its own end. */
  sharedBy?: UserId
}

/** The one record of a slot. */
interface Delivery {
  attempt?: Attempt
  live?: DeliveryOutcome
  /** The latest ones, so that a call that comes again gets the answer it got before. */
  refusals: ({ message: Bilingual } & Pick<PlatformRefusal, 'key' | 'lackedAccount'>)[]
}

/** Secret for the id of an open upload, which is the right to finish it. */
const deliveries = collection<Delivery>('delivery', { secret: true })

export const idOfSlot = ({ postId, platform }: Slot) => `${postId}/${platform}`

export function readDelivery(slot: Slot): Delivery {
  return deliveries.get(slot.workspaceId, idOfSlot(slot)) ?? { refusals: [] }
}

export function lastRefusals(
  workspaceId: WorkspaceId,
  postId: string,
  platforms: readonly PlatformId[] = PLATFORM_IDS,
): ByPlatform<PlatformRefusal> {
  const refused = platforms.flatMap((platform) => {
    const last = readDelivery({ workspaceId, postId, platform }).refusals.at(-1)
    if (!last) return []
    // An earlier release has stored no more than the sentence.
    const { message, key, lackedAccount = isForLackOfAccount(platform, message) } = last
    return [[platform, { ...message, key, lackedAccount }] as const]
  })
  return Object.fromEntries(refused)
}

/** The platforms to which a device has begun to bring the post's video. Its page may be gone. */
export function unfinishedUploads(workspaceId: WorkspaceId, postId: string): PlatformId[] {
  return PLATFORM_IDS.filter((platform) => {
    const { attempt } = readDelivery({ workspaceId, postId, platform })
    return attempt?.uploadId && !findCopyByReference(workspaceId, attempt.submission.reference)
  })
}

export function writeDelivery(slot: Slot, delivery: Delivery): void {
  deliveries.put(slot.workspaceId, idOfSlot(slot), delivery)
}

export function removeDelivery(slot: Slot): void {
  deliveries.remove(slot.workspaceId, idOfSlot(slot))
}
