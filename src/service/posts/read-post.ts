import type { Post } from '#posts/post.ts'
import { lastRefusals } from '#service/publishing/delivery.ts'
import { copyUrl } from '#service/sandbox/copies.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { requireDetails, requirePost } from './posts.ts'

/** A post as it is answered. The store knows its copies by their ids alone. */
export function withLinks(post: Post): Post {
  const publishRefs = post.publishRefs.map((ref) => ({ ...ref, url: copyUrl(ref.remoteId) }))
  return { edits: 0, ...post, publishRefs }
}

/** For the post's own page: with what lists do without. */
export function readPost(workspaceId: WorkspaceId, id: string): Post {
  const { visualScore, titles } = requireDetails(workspaceId, id)
  const post = withLinks(requirePost(workspaceId, id))
  return { ...post, visualScore, titles, refusals: lastRefusals(workspaceId, id) }
}
