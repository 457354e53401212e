import { PLATFORM_IDS } from '#core/config/platforms.ts'
import type { Post } from '#posts/post.ts'
import { isHidden } from '#posts/publish/hidden-video.ts'
import { placeOfPost } from '#service/business/place.ts'
import { findAsset, registeredAs } from '#service/media/assets.ts'
import { holdReader } from '#service/products/held-posts.ts'
import { lastRefusals, unfinishedUploads } from '#service/publishing/delivery.ts'
import { picturesFor } from '#service/publishing/submission.ts'
import { copies, copyUrl } from '#service/sandbox/copies.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { listPosts, requireDetails, requirePost } from './posts.ts'

/**
 * A post as it is answered. The store knows its copies by their ids alone, and the owner may have opened a hidden video
 * to everybody since, at the platform itself.
 */
export function withLinks(post: Post): Post {
  const publishRefs = post.publishRefs.map((ref) => ({
    ...ref,
    url: copyUrl(ref.remoteId),
    hidden: ref.hidden && isHidden(copies.findByKey(ref.remoteId)?.value.video?.privacy),
  }))
  return { edits: 0, ...post, publishRefs }
}

/** With all that decides what its platforms get. */
export function withContent(workspaceId: WorkspaceId, post: Post): Post {
  const details = requireDetails(workspaceId, post.id)
  const { titles, locationOff, alsoStory, videoAssetId } = details
  const pictures = PLATFORM_IDS.map((platform) => [platform, picturesFor(platform, post, details)] as const)
  const others = pictures.filter(([, addresses]) => String(addresses) !== post.processedImage)
  const place = placeOfPost(workspaceId, post) ?? null
  const video = findAsset(workspaceId, videoAssetId ?? '')
  return {
    ...post,
    titles,
    pictures: Object.fromEntries(others),
    place,
    locationOff,
    alsoStory,
    videoSize: video?.size ?? 0,
    ...(video && { videoUrl: registeredAs(video).ref }),
  }
}

/** For the post's own page: with what lists do without. */
export function readPost(workspaceId: WorkspaceId, id: string): Post {
  const { visualScore } = requireDetails(workspaceId, id)
  const post = withLinks(withContent(workspaceId, requirePost(workspaceId, id)))
  return {
    ...post,
    ...holdReader(workspaceId)(post),
    visualScore,
    refusals: lastRefusals(workspaceId, id),
    unfinishedUploads: unfinishedUploads(workspaceId, id),
  }
}

/** A list can move the plan of a post, and names then what it has shown. */
export function readPosts(workspaceId: WorkspaceId): Post[] {
  const hold = holdReader(workspaceId)
  return listPosts(workspaceId).map((post) =>
    withLinks(post.status === 'scheduled' ? { ...withContent(workspaceId, post), ...hold(post) } : post),
  )
}
