import { parseMediaRef } from '#media/upload/media-ref.ts'
import type { Post } from '#posts/post.ts'
import { listTemplates } from '#service/business/templates.ts'
import { cards } from '#service/products/cards.ts'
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

/** The photos of the cards and the pictures of the templates. A call may name one of them as a post's picture. */
function filesOfOthers(workspaceId: WorkspaceId): Set<string | undefined> {
  const photos = cards
    .list(workspaceId)
    .flatMap(({ photo, thumbnail = '', earlierPhotos = [] }) => [
      photo,
      thumbnail,
      ...earlierPhotos.map((earlier) => earlier.photo),
    ])
  return new Set([
    ...photos.map((ref) => parseMediaRef(ref)?.id),
    ...listTemplates(workspaceId).map(({ id }) => id),
  ])
}

/** Of these files, those that nothing uses: a repeat shares its original's. */
export function unusedOf(workspaceId: WorkspaceId, files: Set<string>): string[] {
  // As for most new posts. A shop may have thousands to look through.
  if (files.size === 0) return []
  const unused = files.difference(idsIn(listPosts(workspaceId), listDetails(workspaceId)))
  return unused.size > 0 ? [...unused.difference(filesOfOthers(workspaceId))] : []
}
