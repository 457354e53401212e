import { parseMediaRef } from '#media/upload/media-ref.ts'
import type { Post } from '#posts/post.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { findPost, listDetails, listPosts, requireDetails, type PostDetails } from './posts.ts'

type Pictures = Pick<Post, 'processedImage' | 'originalImage' | 'thumbnail'>
type MoreFiles = Pick<Partial<PostDetails>, 'morePictures' | 'sourceAssetId' | 'videoAssetId'> & {
  variants?: PostDetails['variants'] | null
}

function idsIn(posts: Pictures[], details: MoreFiles[]): Set<string> {
  const pictures = [
    ...posts.flatMap((post) => [post.processedImage, post.originalImage, post.thumbnail]),
    ...details.flatMap(({ variants, morePictures = [] }) => [
      ...Object.values(variants ?? {}),
      ...morePictures,
    ]),
  ]
  const ids = [
    ...pictures.map((ref) => ref && parseMediaRef(ref)?.id),
    ...details.flatMap(({ sourceAssetId, videoAssetId }) => [sourceAssetId, videoAssetId]),
  ]
  return new Set(ids.filter((id) => typeof id === 'string'))
}

/** Of a post that may not be stored yet. */
export const filesIn = (post: Pictures, details: MoreFiles) => idsIn([post], [details])

export function filesOf(workspaceId: WorkspaceId, postId: string): Set<string> {
  const post = findPost(workspaceId, postId)
  return post ? filesIn(post, requireDetails(workspaceId, postId)) : new Set()
}

/** Of these files, those that no post uses: a repeat shares its original's. */
export function unusedOf(workspaceId: WorkspaceId, files: Set<string>): string[] {
  return [...files.difference(idsIn(listPosts(workspaceId), listDetails(workspaceId)))]
}
