/*
 * Collects the pictures that can be offered for a try-on, from product cards and image posts
 * together. Both are merged by age, and each photo is kept only if the workspace has a fitting
 * asset for it.
 */
import type { TryOnGalleryItem } from '#composer/try-on/try-on.ts'
import { findAssetByRef } from '#service/media/assets.ts'
import { listPosts } from '#service/posts/posts.ts'
import { cards } from '#service/products/cards.ts'
import type { WorkspaceId } from '#service/store/owner.ts'

const GALLERY_SIZE = 12

/** The newest photos of cards and posts that are stored here. A post gives its photo without a layout. */
export function galleryOf(workspaceId: WorkspaceId): TryOnGalleryItem[] {
  const posts = listPosts(workspaceId, { mediaKind: 'image' }).map((post) => ({
    ...post,
    name: post.productName || 'Gönderi',
    photo: post.originalImage || post.processedImage || '',
  }))
  // Cards and posts are merged before sorting, so neither kind has places reserved for it.
  const newestFirst = [...cards.list(workspaceId), ...posts].sort((one, other) =>
    other.createdAt.localeCompare(one.createdAt),
  )

  // Keyed by the photo: where a card and a post share one, the newer of them gives the id and the
  // name. The size counts photos accepted, so the search goes on past those refused.
  const gallery = new Map<string, TryOnGalleryItem>()
  for (const { id, name, photo } of newestFirst) {
    if (gallery.size === GALLERY_SIZE) break
    const asset = findAssetByRef(workspaceId, photo)
    if (asset && asset.kind !== 'source' && !gallery.has(photo)) gallery.set(photo, { id, name, photo })
  }
  return [...gallery.values()]
}
