/*
 * Stores a published post together with its copies in the sandbox, and comments under such a copy.
 * One random id ties them together: it is the copy's key and reference, and the post's ref carries
 * it as `remoteId`. That is the id to hand to `addComment` as `copyId`.
 */
import { randomUUID } from 'node:crypto'
import type { PlatformId } from '#core/config/platforms.ts'
import type { Post } from '#posts/post.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { newDetails, newPost } from '#service/posts/new-post.ts'
import { addPost } from '#service/posts/posts.ts'
import { comments } from '#service/sandbox/comments.ts'
import { copies, type SetFigures } from '#service/sandbox/copies.ts'
import { link } from './make-shop.ts'

/** A post with a copy on each of these platforms, which are connected for it. */
export function makePublished(
  shop: Actor,
  figuresOn: Partial<Record<PlatformId, SetFigures>>,
  publishedAt = new Date().toISOString(),
): Post {
  // One ref for each key, so figures for Instagram and Facebook give two copies and two refs, and
  // an empty object gives a post without any.
  const publishRefs = (Object.keys(figuresOn) as PlatformId[]).map((platform) => {
    const id = randomUUID()
    const content = { title: 'Simit', text: 'Simitler çıktı.', pictureId: '' }
    link(shop, platform)
    copies.put(shop.workspaceId, id, {
      id,
      reference: id,
      platform,
      handle: 'tasfirin',
      publishedAt,
      figures: figuresOn[platform],
      ...content,
    })
    return { platform, remoteId: id, url: '' }
  })
  // Creation and publication share one moment, which the copies carry too.
  const post = newPost({
    id: randomUUID(),
    productName: 'Simit',
    status: 'published',
    processedImage: '',
    createdAt: publishedAt,
    publishedAt,
    publishRefs,
  })
  addPost(shop.workspaceId, post, newDetails({ createdBy: shop.userId }))
  return post
}

/** Answers the comment's id. */
export function addComment(shop: Actor, copyId: string, text: string, at = new Date().toISOString()): string {
  const id = randomUUID()
  // The copy isn't looked up here, so a wrong `copyId` goes unnoticed at this point.
  comments.put(shop.workspaceId, id, { id, copyId, senderId: 'ayse', author: 'ayse', text, at, replies: [] })
  return id
}
