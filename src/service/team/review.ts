/*
 * Carries out the owner's yes or no to a waiting post, and reads or switches the rule on approval.
 * A decision passes the checks on right, repeat, state and what was shown before a transaction
 * changes anything. Inside it, a yes settles status and targets and a no drops the plan, and then
 * word goes out.
 */
import { Refusal } from '#core/operations/refusal.ts'
import { isPublished, livePlatforms, type Post, targetsLeft } from '#posts/post.ts'
import type { PostReview, ReviewDecision, TeamApprovalSetting } from '#posts/review/approval.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { requireAsShown } from '#service/posts/change-as-seen.ts'
import { requirePost, updatePost } from '#service/posts/posts.ts'
import { letGo } from '#service/products/held-posts.ts'
import { showCardsOf } from '#service/products/shown-cards.ts'
import { dropPlan, othersWaitingFor, requireFitsPlan } from '#service/publishing/planned.ts'
import { transaction } from '#service/store/store.ts'
import { tellOfApproval } from './approval-notices.ts'
import { isApprovalRuleOn, storeApprovalRule } from './approval-rule.ts'
import { listNotes } from './notes.ts'
import { may, type Person, requireRight } from './rights.ts'

const NOT_WAITING = {
  tr: 'Bu gönderi artık onay beklemiyor.',
  en: 'This post is no longer waiting for approval.',
}

export function readApprovalSetting(actor: Actor): TeamApprovalSetting {
  // `owner` follows from the right to manage, not from a comparison of user ids.
  return { owner: may(actor, 'manage'), on: isApprovalRuleOn(actor.workspaceId) }
}

export function switchApprovalRule(actor: Actor, on: boolean): { on?: boolean } {
  requireRight(actor, 'manage')
  storeApprovalRule(actor.workspaceId, on)
  return { on }
}

export function readReview(actor: Actor, postId: string): PostReview {
  const { approval } = requirePost(actor.workspaceId, postId)
  return { owner: may(actor, 'manage'), approval, comments: listNotes(actor, postId) }
}

/** A plan runs at its time. Any other post is not sent: the team may now share it as it is. */
function approvePost(owner: Person, post: Post, { shown, targets: chosen }: ReviewDecision): void {
  const { workspaceId } = owner
  letGo(workspaceId, post, shown)
  // A scheduled post keeps its status, and with it its plan, while one in review becomes approved.
  const status = post.status === 'scheduled' || isPublished(post.status) ? post.status : 'approved'
  // Platforms that have the post already stay targets even if left out of the choice: chosen A
  // with A and B live gives A and B. An empty choice is still a choice and leaves just the live
  // ones.
  const targets = chosen ? [...new Set([...chosen, ...livePlatforms(post)])] : post.targets
  const approved = updatePost(workspaceId, post.id, { approval: 'approved', status, targets })
  // Needs the post with its new targets, so it comes after the update. If it throws, the
  // transaction in `reviewPost` takes the update back.
  if (chosen && status === 'scheduled') requireFitsPlan(workspaceId, approved)
  showCardsOf(workspaceId, post.id)
  // One that every account has is only repeated.
  const event = status === 'scheduled' || targetsLeft(approved).length === 0 ? 'approved' : 'mayBeShared'
  tellOfApproval(event, workspaceId, post, othersWaitingFor(owner, post))
}

function sendBack(owner: Person, post: Post): void {
  const { workspaceId } = owner
  // Asked before the plan is dropped, while the post is still as those people counted on it.
  const waiting = othersWaitingFor(owner, post)
  dropPlan(workspaceId, post)
  updatePost(workspaceId, post.id, { approval: 'changes' })
  tellOfApproval('sentBack', workspaceId, post, waiting)
}

/** `ok` is false for all but the owner. The same decision given twice is one. */
export function reviewPost(actor: Actor, decision: ReviewDecision): { ok: boolean } {
  const { postId, approve, shown, targets } = decision
  if (!may(actor, 'manage')) return { ok: false }
  const post = requirePost(actor.workspaceId, postId)
  // Must come before the check for pending: a second yes finds the post approved and gets the same
  // answer instead of a refusal. A yes to a post that was sent back does not match and is refused
  // with 409.
  if (post.approval === (approve ? 'approved' : 'changes')) return { ok: true }
  if (post.approval !== 'pending') throw new Refusal(NOT_WAITING, 409)
  if (approve) {
    requireAsShown(actor.workspaceId, postId, shown)
    if (targets) requireAsShown(actor.workspaceId, postId, shown, targets)
  }
  transaction(() => (approve ? approvePost(actor, post, decision) : sendBack(actor, post)))
  return { ok: true }
}
