import { Refusal } from '#core/operations/refusal.ts'
import { formatDayTime, readTime } from '#locale/dates.ts'
import { canSchedule, isOwnersPlan, isPublished, livePlatforms, targetsLeft, type Post } from '#posts/post.ts'
import type { PostActionRequest } from '#posts/publish/requests.ts'
import type { Submitted } from '#posts/review/approval.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { PostChanged, requireAsShown } from '#service/posts/change-as-seen.ts'
import { requirePhoto } from '#service/posts/drafts.ts'
import { requirePost, updatePost } from '#service/posts/posts.ts'
import { letGo } from '#service/products/held-posts.ts'
import { transaction } from '#service/store/store.ts'
import { editPost, stopPlan, submitPost } from '#service/team/approval.ts'
import { needsApproval, requireRight } from '#service/team/rights.ts'
import { cancelPlan, dropPlan, requireFitsPlan, startPlan } from './planned.ts'
import { ALREADY_LIVE } from './record-copy.ts'
import { haltDeliveries } from './release-post.ts'
import { keepTexts } from './submission.ts'

const PUBLISHED = { tr: 'Bu gönderi zaten yayınlandı.', en: 'This post has already been published.' }
const NOT_A_DRAFT = { tr: 'Bu gönderi planlanamaz.', en: 'This post cannot be scheduled.' }
const NO_TIME = { tr: 'Yayın tarihini ve saatini seç.', en: 'Pick the date and time to publish.' }
/** With the time that it is, as the page has asked a clock that may be wrong. */
const pastTime = (now: number) => ({
  tr: `Bu saat geçti: Türkiye’de şimdi ${formatDayTime(now, 'tr')}. İleri bir tarih ve saat seç.`,
  en: `That time has passed: it is ${formatDayTime(now, 'en')} in Turkey. Pick a later date and time.`,
})

function schedule(actor: Actor, post: Post, request: PostActionRequest): void {
  const { workspaceId, userId } = actor
  const { scheduledAt, platforms, isMove, shown } = request
  // It was to be sent for approval, and would go out without.
  if (shown?.toOwner && !needsApproval(actor)) throw new PostChanged()
  if (!canSchedule(post.status)) throw new Refusal(NOT_A_DRAFT, 409)
  requirePhoto(post)
  const dueAt = readTime(scheduledAt)
  if (!dueAt) throw new Refusal(NO_TIME)
  if (dueAt.getTime() <= Date.now()) throw new Refusal(pastTime(Date.now()))

  const planned = updatePost(workspaceId, post.id, {
    status: 'scheduled',
    scheduledAt: dueAt.toISOString(),
    missedAt: null,
    targets: platforms?.length ? [...new Set(platforms)] : post.targets,
  })
  if (targetsLeft(planned).length === 0) throw new Refusal(ALREADY_LIVE, 409)
  requireAsShown(workspaceId, post.id, shown, targetsLeft(planned))
  requireFitsPlan(workspaceId, planned)
  // Whoever only moves a plan has not read its text, and what a member must ask for is the owner's to let go.
  if (!isMove) letGo(workspaceId, post, needsApproval(actor) ? undefined : shown)
  startPlan(workspaceId, { postId: post.id, plannedBy: userId }, dueAt)
}

export function cancelSchedule({ workspaceId }: Pick<Actor, 'workspaceId'>, post: Post): void {
  if (post.status !== 'scheduled') return
  dropPlan(workspaceId, post)
  // An approval was for the plan's time, and ends with it. What waits although some platform has it goes on waiting, or a
  // queue would repeat it.
  if (post.approval === 'approved' || livePlatforms(post).length === 0)
    updatePost(workspaceId, post.id, { approval: null })
}

/** It leaves the lists, like a deleted one. */
function reject(actor: Actor, post: Post): void {
  const { workspaceId } = actor
  const { id } = post
  if (isOwnersPlan(post)) requireRight(actor, 'deleteShared')
  haltDeliveries(workspaceId, id)
  if (livePlatforms(requirePost(workspaceId, id)).length > 0) throw new Refusal(PUBLISHED, 409)
  cancelPlan(workspaceId, id)
  updatePost(workspaceId, id, { status: 'rejected', scheduledAt: null, approval: null })
}

const WITHDRAWALS = { cancel_schedule: cancelSchedule, reject }

/** A refused action changes nothing. */
export function applyPostAction(actor: Actor, request: PostActionRequest): { ok: true } & Submitted {
  const { workspaceId } = actor
  const { id, action, isMove, shown } = request
  const post = requirePost(workspaceId, id)
  if (isPublished(post.status)) throw new Refusal(PUBLISHED, 409)
  const keep = () => keepTexts(workspaceId, requirePost(workspaceId, id), request)
  const submitted = transaction<Submitted>(() => {
    requireAsShown(workspaceId, id, shown)
    if (action === 'schedule') {
      const submit = isMove && post.status === 'scheduled' ? editPost : submitPost
      return submit(actor, id, () => schedule(actor, keep(), request))
    }
    stopPlan(actor, id, () => WITHDRAWALS[action](actor, post))
    return editPost(actor, id, keep)
  })
  return { ok: true, ...submitted }
}
