import { isPublished, livePlatforms, type Post } from '#posts/post.ts'
import type { Submitted } from '#posts/review/approval.ts'
import { findAsset } from '#service/media/assets.ts'
import {
  findPost,
  requireDetails,
  requirePost,
  targetsOf,
  updateDetails,
  updatePost,
} from '#service/posts/posts.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { holdForApproval, submitPost } from '#service/team/approval.ts'
import { needsApproval, type Person } from '#service/team/rights.ts'
import type { Slot } from './delivery.ts'
import { dropPlan } from './planned.ts'
import { keepTexts, type Wishes } from './submission.ts'

/** A share is for now, so a plan makes way for it. */
function keepWishes({ workspaceId, postId, platform }: Slot, post: Post, wishes: Wishes): void {
  keepTexts(workspaceId, post, wishes)
  const targets = [...(wishes.targets ?? targetsOf(post)), platform, ...livePlatforms(post)]
  updatePost(workspaceId, postId, { targets: [...new Set(targets)] })
  if (wishes.noLocation !== undefined) updateDetails(workspaceId, postId, { locationOff: wishes.noLocation })
  dropPlan(workspaceId, post)
}

/** What would go out without being stored: other words for a published post, or another video from the device. */
function bringsItsOwn(workspaceId: WorkspaceId, post: Post, wishes: Wishes): boolean {
  const { videoAssetId } = requireDetails(workspaceId, post.id)
  const stored = videoAssetId ? findAsset(workspaceId, videoAssetId) : undefined
  if (wishes.video && stored && wishes.video.bytes !== stored.size) return true
  if (!isPublished(post.status)) return false
  const [wished, kept] = [keepTexts(workspaceId, post, wishes), keepTexts(workspaceId, post, post)]
  return wished.caption !== kept.caption || wished.hashtags !== kept.hashtags
}

/** Asked before each platform. A post that is live there, rejected or gone is for the delivery to answer. */
export function submitShare(person: Person, slot: Slot, wishes: Wishes): Submitted {
  const { workspaceId, postId, platform } = slot
  const post = findPost(workspaceId, postId)
  if (!post || post.status === 'rejected' || livePlatforms(post).includes(platform)) return {}
  if (!needsApproval(person)) return submitPost(person, postId, () => {})

  const submitted = submitPost(person, postId, () => keepWishes(slot, post, wishes))
  return bringsItsOwn(workspaceId, post, wishes)
    ? holdForApproval(person, requirePost(workspaceId, postId))
    : submitted
}
