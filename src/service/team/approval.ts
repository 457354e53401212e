// What the owner approved is what goes out. Whatever sends or plans a post stores what it brings inside `submitPost`,
// and whatever else changes one does so inside `editPost`.
import { isDeepStrictEqual } from 'node:util'
import type { PlatformId } from '#core/config/platforms.ts'
import { isApproved, isLiveOn, isPublished, livePlatforms, targetsOf, type Post } from '#posts/post.ts'
import type { Submitted } from '#posts/review/approval.ts'
import { listPosts, requirePost, sendersOf, updateDetails, updatePost } from '#service/posts/posts.ts'
import { showCardsOf } from '#service/products/shown-cards.ts'
import { othersWaitingFor } from '#service/publishing/planned.ts'
import { submissionOf } from '#service/publishing/submission.ts'
import { ownerOf, type WorkspaceId } from '#service/store/owner.ts'
import { transaction } from '#service/store/store.ts'
import { tellOfApproval, tellOfStoppedPlan } from './approval-notices.ts'
import { isApprovalRuleOn } from './approval-rule.ts'
import { may, needsApproval, type Person } from './rights.ts'

/** It waits for the owner or was sent back, so nothing but the owner's own share or plan may send it. */
export const lacksApproval = ({ approval }: Post) => approval === 'pending' || approval === 'changes'

/** What each platform gets, and when. Those that have the post count too, as a queue may send it there again. */
function contentOf(workspaceId: WorkspaceId, post: Post): Record<string, unknown> {
  const content: Record<string, unknown> = { time: post.status === 'scheduled' && post.scheduledAt }
  for (const platform of [...targetsOf(post), ...livePlatforms(post)])
    content[platform] = { ...submissionOf(workspaceId, post, platform), reference: '' }
  return content
}

/**
 * Makes a change, and tells whether the post was approved before it and whether the same would still go out. To leave
 * out a target counts as no change: it was approved with the others.
 */
function changeAndCompare(person: Person, postId: string, change: () => void) {
  const { workspaceId } = person
  const before = requirePost(workspaceId, postId)
  const content = contentOf(workspaceId, before)
  const wasApproved = isApproved(before)
  change()
  const now = requirePost(workspaceId, postId)
  const isSame = Object.entries(contentOf(workspaceId, now)).every(([part, value]) =>
    isDeepStrictEqual(value, content[part]),
  )
  const touchesPlan = !isSame && wasApproved && before.status === 'scheduled' && !may(person, 'deleteShared')
  const post = touchesPlan ? updatePost(workspaceId, postId, { ownersPlan: true }) : now
  return { before, post, wasApproved, isSame }
}

/** The owner hears of it once, however often it is sent. */
export function holdForApproval({ userId, workspaceId }: Person, post: Post): Submitted {
  const status = post.status === 'approved' ? 'review' : post.status
  const earlier = lacksApproval(post) ? sendersOf(workspaceId, post.id) : []
  updatePost(workspaceId, post.id, { approval: 'pending', status })
  updateDetails(workspaceId, post.id, { submittedBy: [...new Set([...earlier, userId])] })
  tellOfApproval('asked', workspaceId, post, [ownerOf(workspaceId)])
  return { awaitsApproval: true }
}

/** Each plan waits for the owner's yes, whoever made it. Answers whether there was any. */
export function holdPlans(workspaceId: WorkspaceId): boolean {
  const planned = listPosts(workspaceId, { status: 'scheduled' })
  for (const { id } of planned) updatePost(workspaceId, id, { approval: 'pending' })
  return planned.length > 0
}

/**
 * The owner's own share or plan approves; a member's, with the rule off, takes the post out of the flow. While there
 * are targets that they did not see ticked, the post goes on waiting for those.
 */
function release(person: Person, post: Post, ticked: PlatformId[]): void {
  const { workspaceId } = person
  showCardsOf(workspaceId, post.id)
  const others = targetsOf(post).filter((platform) => !ticked.includes(platform))
  if (!isLiveOn(post, others)) return
  if (!may(person, 'manage')) {
    if (post.approval !== 'approved') updatePost(workspaceId, post.id, { approval: null })
    return
  }
  if (post.approval || isApprovalRuleOn(workspaceId))
    updatePost(workspaceId, post.id, { approval: 'approved' })
  if (lacksApproval(post)) tellOfApproval('approved', workspaceId, post, othersWaitingFor(person, post))
}

/**
 * `store` keeps what was wished: texts, targets, time. Unless the answer says that it waits, the post may go. A share
 * to some accounts names all that were `ticked` for it.
 */
export function submitPost(
  person: Person,
  postId: string,
  store: () => void,
  ticked?: PlatformId[],
): Submitted {
  return transaction(() => {
    const mustAsk = needsApproval(person)
    const { post, wasApproved, isSame } = changeAndCompare(person, postId, store)
    if (mustAsk) return wasApproved && isSame ? {} : holdForApproval(person, post)
    release(person, post, ticked ?? targetsOf(post))
    return {}
  })
}

/** A member's change of an approved or planned post waits again, and so does what they change of a waiting one. */
export function editPost(person: Person, postId: string, change: () => void): Submitted {
  return transaction(() => {
    const mustAsk = needsApproval(person)
    const { post, wasApproved, isSame } = changeAndCompare(person, postId, change)
    if (isSame) return {}
    const isUnderReview = post.approval === 'pending' && !may(person, 'manage')
    // The staff can send a failed plan again, and a queue a published post, with whatever stands in it by then.
    const mayBeSentAgain = post.status === 'failed' || isPublished(post.status)
    const mayGoOut = wasApproved || (mayBeSentAgain && !post.approval)
    return isUnderReview || (mustAsk && mayGoOut) ? holdForApproval(person, post) : {}
  })
}

/**
 * The team may stop any plan: the product may just have sold out. Whoever counted on it hears, and so does the owner of
 * one that they had approved.
 */
export function stopPlan(person: Person, postId: string, stop: () => void): void {
  const { workspaceId } = person
  transaction(() => {
    const waiting = othersWaitingFor(person, requirePost(workspaceId, postId))
    const { before, post } = changeAndCompare(person, postId, stop)
    const isStopped = before.status === 'scheduled' && post.status !== 'scheduled'
    if (post.status === 'rejected') tellOfApproval('dropped', workspaceId, post, waiting)
    else if (isStopped) tellOfApproval('cancelled', workspaceId, post, waiting)
    if (isStopped && post.ownersPlan && !may(person, 'deleteShared')) tellOfStoppedPlan(person, before)
  })
}
