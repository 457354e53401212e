import { randomUUID } from 'node:crypto'
import { isPublished, livePlatforms, type Post } from '#posts/post.ts'
import { newPost } from '#service/posts/new-post.ts'
import { addPost, requireDetails } from '#service/posts/posts.ts'
import { startPlan } from '#service/publishing/planned.ts'
import type { UserId, WorkspaceId } from '#service/store/owner.ts'

/** A video that went from the phone straight to its platform cannot be sent again: no file of it is here. */
export function canRepeat(workspaceId: WorkspaceId, post: Post | undefined): post is Post {
  if (!post || !isPublished(post.status) || livePlatforms(post).length === 0) return false
  const { repostOf, videoAssetId } = requireDetails(workspaceId, post.id)
  return !repostOf && (post.mediaKind !== 'video' || Boolean(videoAssetId))
}

/** A post goes to a platform once, so its repeat is a new post, planned like any other. */
export function planRepost(workspaceId: WorkspaceId, original: Post, plannedBy: UserId, dueAt: string): void {
  const post = newPost({
    productName: original.productName,
    caption: original.caption,
    hashtags: original.hashtags,
    igFormat: original.igFormat,
    mediaKind: original.mediaKind,
    crop: original.crop,
    location: original.location,
    locationPageId: original.locationPageId,
    processedImage: original.processedImage,
    originalImage: original.originalImage,
    thumbnail: original.thumbnail,
    id: randomUUID(),
    createdAt: new Date().toISOString(),
    targets: livePlatforms(original),
    status: 'scheduled',
    scheduledAt: dueAt,
  })
  addPost(workspaceId, post, {
    ...requireDetails(workspaceId, original.id),
    createdBy: plannedBy,
    repostOf: original.id,
    // The original stands there already, and hiding it must be enough.
    hiddenFromDiscover: true,
    submittedBy: undefined,
    draftedCaption: undefined,
    wishKey: undefined,
    rewrites: 0,
  })
  startPlan(workspaceId, { postId: post.id, plannedBy }, new Date(dueAt))
}
