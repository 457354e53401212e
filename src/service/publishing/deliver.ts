// A post reaches a platform once. Three rules keep that:
// 1. The attempt is stored before the platform hears of it, with nothing awaited since the check.
// 2. While it is stored, no other attempt begins: whoever asks gets its outcome.
// 3. Where its outcome is unknown (a restart, a broken answer), the platform is asked before anything is sent.
import { isUsable } from '#connections/expiry.ts'
import type { Bilingual } from '#core/config/locale.ts'
import { Refusal } from '#core/operations/refusal.ts'
import { HOUR_MS } from '#locale/dates.ts'
import { isLive } from '#posts/post.ts'
import { findConnection } from '#service/connections/connections.ts'
import { endPermission } from '#service/connections/permissions.ts'
import { asRefusal, logFailure } from '#service/failure.ts'
import { defineJob, type Job } from '#service/jobs/jobs.ts'
import { NotTried } from '#service/posts/change-as-seen.ts'
import { findPost } from '#service/posts/posts.ts'
import { findCopyByReference, type Copy, type Submission } from '#service/sandbox/copies.ts'
import { AccessExpired, publishCopy } from '#service/sandbox/platform.ts'
import { closeUpload } from '#service/sandbox/uploads.ts'
import type { UserId } from '#service/store/owner.ts'
import { transaction } from '#service/store/store.ts'
import {
  idOfSlot,
  isTooLate,
  readDelivery,
  writeDelivery,
  type Attempt,
  type DeliveryOutcome,
  type Slot,
} from './delivery.ts'
import { ALREADY_LIVE, recordCopy } from './record-copy.ts'
import { tellShareResult } from './share-result.ts'

const KEPT_REFUSALS = 20
const LOOK_AGAIN_MS = 15_000
const UPLOAD_LIFE_MS = 6 * HOUR_MS

const NO_ANSWER = {
  tr: 'Platformun yanıtı okunamadı; gönderi yayınlanmadı. Yeniden dene.',
  en: 'No usable answer came, and nothing was published. Try again.',
}
export const BROKEN_OFF = { tr: 'Gönderim tamamlanamadı.', en: 'Sending could not be finished.' }
export const UPLOAD_UNFINISHED = {
  tr: 'Video platforma ulaşmadı. Yeniden dene.',
  en: 'Video did not arrive. Try again.',
}

/** The attempts that this process is waiting for. */
const underWay = new Map<string, Promise<DeliveryOutcome>>()

/**
 * The one way to a platform. While the post is live or on its way there, every call gets the first one's
 * answer, whatever its key. After a refusal the same key gets that refusal, and a new key tries again.
 * `prepare` runs only when something is really to be sent, and may refuse.
 */
export async function deliver(
  slot: Slot,
  key: string,
  prepare: () => Submission,
  sharedBy?: UserId,
): Promise<DeliveryOutcome> {
  const first = resumeDelivery(slot)
  if (first) return first
  const refused = readDelivery(slot).refusals.find((refusal) => refusal.key === key)
  if (refused) return { ok: false, message: refused.message }

  try {
    return send(slot, begin(slot, { key, sharedBy, submission: prepare() }))
  } catch (error) {
    if (error instanceof NotTried) throw error
    return refuse(slot, { key, sharedBy }, asRefusal(error))
  }
}

/**
 * The outcome of what is live or on its way; nothing when a new attempt may begin. An interrupted attempt is sent again
 * here, unless the platform has its copy, only the device has its video, or the stop was too long.
 */
export function resumeDelivery(slot: Slot): DeliveryOutcome | Promise<DeliveryOutcome> | undefined {
  const sending = underWay.get(`${slot.workspaceId}/${idOfSlot(slot)}`)
  if (sending) return sending
  const { live, attempt } = readDelivery(slot)
  if (live) return live
  if (!attempt) return outcomeOfRef(slot)

  const copy = findCopyByReference(slot.workspaceId, attempt.submission.reference)
  if (copy) return accept(slot, attempt, copy)
  if (attempt.uploadId) return undefined
  if (!isTooLate(attempt.startedAt)) return send(slot, attempt)
  refuse(slot, attempt, new Refusal(BROKEN_OFF))
  return undefined
}

/** A post may have come with copies of which there is no record. */
function outcomeOfRef({ workspaceId, postId, platform }: Slot): DeliveryOutcome | undefined {
  const ref = findPost(workspaceId, postId)?.publishRefs.find(
    (one) => one.platform === platform && isLive(one),
  )
  return ref && { ok: true, message: ALREADY_LIVE, copyId: ref.remoteId, commentsClosed: false }
}

/**
 * Stores a new attempt, in the place of an upload that was never finished. Call it right after `resumeDelivery` has
 * found nothing, with no wait in between.
 */
export function begin(slot: Slot, begun: Omit<Attempt, 'startedAt'>): Attempt {
  const attempt = { ...begun, startedAt: new Date().toISOString() }
  transaction(() => {
    endAttempt(slot)
    writeDelivery(slot, { ...readDelivery(slot), attempt })
    followUpJob.start(slot.workspaceId, slot, { id: followUpId(slot) })
  })
  return attempt
}

function send(slot: Slot, attempt: Attempt): Promise<DeliveryOutcome> {
  const id = `${slot.workspaceId}/${idOfSlot(slot)}`
  const sending = askPlatform(slot, attempt).finally(() => underWay.delete(id))
  underWay.set(id, sending)
  return sending
}

async function askPlatform(slot: Slot, attempt: Attempt): Promise<DeliveryOutcome> {
  const { submission } = attempt
  try {
    const copy = await publishCopy(slot.workspaceId, submission)
    if (copy.reference !== submission.reference)
      throw new Error(`${slot.platform} answered with another post.`)
    return accept(slot, attempt, copy)
  } catch (error) {
    if (error instanceof Refusal) return refuse(slot, attempt, error)
    logFailure(error)
    const copy = findCopyByReference(slot.workspaceId, submission.reference)
    return copy ? accept(slot, attempt, copy) : refuse(slot, attempt, new Refusal(NO_ANSWER))
  }
}

function accept(slot: Slot, { submission, sharedBy }: Attempt, copy: Copy): DeliveryOutcome {
  return transaction(() => {
    endAttempt(slot)
    const live = recordCopy(slot, submission, copy)
    writeDelivery(slot, { live, refusals: [] })
    if (sharedBy) tellShareResult(slot, sharedBy)
    return live
  })
}

function refuse(
  slot: Slot,
  { key, sharedBy, startedAt }: Pick<Attempt, 'key' | 'sharedBy'> & Partial<Attempt>,
  refusal: Refusal,
): DeliveryOutcome {
  const message: Bilingual = refusal.sentence
  transaction(() => {
    endAttempt(slot)
    noteExpiredAccess(slot, refusal)
    if (!findPost(slot.workspaceId, slot.postId)) return
    const lackedAccount = !isUsable(findConnection(slot.workspaceId, slot.platform))
    const refusals = [...readDelivery(slot).refusals, { key, message, lackedAccount }].slice(-KEPT_REFUSALS)
    writeDelivery(slot, { refusals })
    if (sharedBy) tellShareResult(slot, sharedBy, startedAt)
  })
  return { ok: false, message }
}

/** Marks an account whose access has expired, so that the accounts screen and the notices say it too. */
export function noteExpiredAccess({ workspaceId, platform }: Omit<Slot, 'postId'>, error: unknown): void {
  if (error instanceof AccessExpired) endPermission(workspaceId, platform)
}

/** Forgets the stored attempt. Call it only when its outcome is known, or its upload is known to be unfinished. */
export function endAttempt(slot: Slot): void {
  const { attempt, ...rest } = readDelivery(slot)
  if (!attempt) return
  if (attempt.uploadId) closeUpload(slot.workspaceId, attempt.uploadId)
  followUpJob.cancel(slot.workspaceId, followUpId(slot))
  writeDelivery(slot, rest)
}

const followUpId = (slot: Slot) => `follow-up/${idOfSlot(slot)}`

/** Sees an attempt to its end when nobody else does: after a restart, or when the uploading page is gone. */
export const followUpJob = defineJob('follow-up-delivery', async ({ id, input: slot }: Job<Slot>) => {
  const { attempt } = readDelivery(slot)
  if (!attempt) return
  followUpJob.start(slot.workspaceId, slot, { id, dueAt: new Date(Date.now() + LOOK_AGAIN_MS) })
  const first = resumeDelivery(slot)
  const isGivenUp = !first && Date.now() - Date.parse(attempt.startedAt) > UPLOAD_LIFE_MS
  if (isGivenUp) refuse(slot, attempt, new Refusal(UPLOAD_UNFINISHED))
  await first
})
