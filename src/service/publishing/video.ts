import { randomUUID } from 'node:crypto'
import { isDeepStrictEqual } from 'node:util'
import { Refusal } from '#core/operations/refusal.ts'
import { videoSizeError } from '#posts/picked-video.ts'
import type { TikTokCreatorInfo } from '#posts/publish/tiktok-options.ts'
import type {
  ByteRange,
  DirectVideoUploadTicket,
  VideoOutcome,
  VideoUploadReport,
  VideoUploadRequest,
} from '#posts/publish/video-upload.ts'
import type { Submitted } from '#posts/review/approval.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { asRefusal } from '#service/failure.ts'
import { chunksOf, openUpload, receivePart, uploadUrl } from '#service/sandbox/uploads.ts'
import { transaction } from '#service/store/store.ts'
import { needsApproval, type Person } from '#service/team/rights.ts'
import { begin, deliver, noteExpiredAccess, resumeDelivery, UPLOAD_UNFINISHED } from './deliver.ts'
import { readDelivery, type Slot } from './delivery.ts'
import { ALREADY_LIVE } from './record-copy.ts'
import type { ShareRequest } from './submission.ts'
import { AwaitsApproval, prepareShare } from './submit-share.ts'
import { privacyOf, tikTokCreatorOf } from './video-privacy.ts'

const NO_OPTIONS = { tr: 'Kimlerin göreceğini seç.', en: 'Choose who can view it.' }

export function getTikTokCreatorInfo({ workspaceId, locale }: Actor): TikTokCreatorInfo {
  try {
    return { ok: true, message: '', creator: tikTokCreatorOf(workspaceId) }
  } catch (error) {
    return { ok: false, message: asRefusal(error).sentence[locale] }
  }
}

/** Whoever asks for the same again gets the upload that is open; anything else takes its place. */
function uploadFor(person: Person, slot: Slot, share: ShareRequest, fileName: string): string {
  const submission = prepareShare(person, slot, share)
  const { attempt } = readDelivery(slot)
  const isSame =
    attempt?.key === fileName &&
    isDeepStrictEqual(attempt.submission, { ...submission, reference: attempt.submission.reference })
  if (isSame && attempt.uploadId) return attempt.uploadId

  return transaction(() => {
    const uploadId = openUpload(slot.workspaceId, submission)
    begin(slot, { key: fileName, submission, uploadId, sharedBy: person.userId })
    return uploadId
  })
}

export async function startVideoUpload(
  actor: Actor,
  request: VideoUploadRequest,
): Promise<DirectVideoUploadTicket> {
  const { workspaceId, locale } = actor
  const { postId, platform, mime, size, caption, hashtags, targets, shown, tiktok } = request
  const slot = { workspaceId, postId, platform }
  const first = resumeDelivery(slot)
  if (first) {
    const { ok, message } = await first
    return { ok: false, message: (ok ? ALREADY_LIVE : message)[locale] }
  }
  try {
    const sizeError = videoSizeError(size)
    if (sizeError) throw new Refusal(sizeError)
    if (platform === 'tiktok' && !tiktok) throw new Refusal(NO_OPTIONS)
    const privacy = privacyOf(workspaceId, platform, tiktok)
    const share = { caption, hashtags, targets, shown, video: { bytes: size, privacy } }
    const publishId = uploadFor(actor, slot, share, request.fileName)
    const chunks = platform === 'tiktok' ? chunksOf(size) : []
    return {
      ok: true,
      message: '',
      platform,
      uploadUrl: uploadUrl(publishId),
      mime,
      size,
      chunks,
      publishId,
      privacy,
    }
  } catch (error) {
    noteExpiredAccess(slot, error)
    const submitted: Submitted = error instanceof AwaitsApproval ? { awaitsApproval: true } : {}
    return { ok: false, message: asRefusal(error).sentence[locale], ...submitted }
  }
}

/** What the page reports is only the occasion to look: the platform says whether it has the video. */
export async function reportVideoUpload(
  { workspaceId, userId, locale }: Actor,
  { postId, platform, ok, message, publishId }: VideoUploadReport,
): Promise<VideoOutcome> {
  const slot = { workspaceId, postId, platform }
  const failure = new Refusal(ok || !message ? UPLOAD_UNFINISHED : message)
  // The server has no file to send itself: where the platform lacks the video, the share has failed.
  const sendNothing = () => {
    throw failure
  }
  const openId = readDelivery(slot).attempt?.uploadId
  const isAboutEarlierUpload = Boolean(openId && publishId && openId !== publishId)
  // A late word about an earlier upload must not end the one that is running.
  const outcome = isAboutEarlierUpload
    ? await resumeDelivery(slot)
    : await deliver(slot, randomUUID(), sendNothing, userId)
  return { ok: outcome?.ok ?? false, message: (outcome?.message ?? failure.sentence)[locale] }
}

/**
 * Hands a slice on to the post's open TikTok upload, for a browser that cannot reach the platform. Whoever has to ask
 * the owner has none open, and adds nothing to another person's.
 */
export async function relayVideoSlice(
  person: Person,
  postId: string,
  range: ByteRange,
  bytes: Uint8Array,
): Promise<void> {
  const { workspaceId } = person
  const { attempt } = readDelivery({ workspaceId, postId, platform: 'tiktok' })
  const uploadId = needsApproval(person) ? undefined : attempt?.uploadId
  await receivePart(uploadId ?? '', range, [bytes])
}
