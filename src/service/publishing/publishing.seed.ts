/*
 * Walks the posts of two sample workspaces and stores what their statuses and refs imply: a plan
 * job, refusals, or a copy in the sandbox and in Discover for each ref. The refs come back with
 * new remote ids and are saved once all copies of a post are made.
 */
import type { Post, PublishRef } from '#posts/post.ts'
import { addToDiscover } from '#service/discover/discover.ts'
import type { Seed } from '#service/feature.ts'
import { listPosts, updatePost } from '#service/posts/posts.ts'
import { copies } from '#service/sandbox/copies.ts'
import { AccessExpired, prepareCopy } from '#service/sandbox/platform.ts'
import { ownerOf, type WorkspaceId } from '#service/store/owner.ts'
import { writeDelivery } from './delivery.ts'
import { startPlan } from './planned.ts'
import { submissionOf } from './submission.ts'

async function sowCopy(owner: WorkspaceId, post: Post, ref: PublishRef): Promise<PublishRef> {
  const copy = await prepareCopy(owner, submissionOf(owner, post, ref.platform))
  // The post's own time wins, so a sample dated in the past keeps that date in its copy.
  const publishedAt = post.publishedAt ?? copy.publishedAt
  addToDiscover(owner, post.id, copies.put(owner, copy.id, { ...copy, publishedAt }))
  return { ...ref, remoteId: copy.id }
}

function sowRefusals(workspaceId: WorkspaceId, { id: postId, targets }: Post): void {
  for (const platform of targets) {
    // The error is built only for its sentence and is not thrown here.
    const refusals = [{ key: 'sample', message: new AccessExpired(platform).sentence, lackedAccount: true }]
    writeDelivery({ workspaceId, postId, platform }, { refusals })
  }
}

/** Makes true what the sample posts say of themselves: plans have their jobs, refs their copies, failures their reasons. */
export const seed: Seed = async ({ shops }) => {
  for (const owner of [shops.shop, shops.owner]) {
    for (const post of listPosts(owner)) {
      if (post.status === 'scheduled' && post.scheduledAt) {
        startPlan(owner, { postId: post.id, plannedBy: ownerOf(owner) }, new Date(post.scheduledAt))
      }
      if (post.status === 'failed') sowRefusals(owner, post)
      // Promise.all keeps the order of the refs; if one copy fails, the seed stops before this
      // post's refs are saved.
      const publishRefs = await Promise.all(post.publishRefs.map((ref) => sowCopy(owner, post, ref)))
      updatePost(owner, post.id, { publishRefs })
    }
  }
}
