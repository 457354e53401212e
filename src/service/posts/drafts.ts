import { Refusal } from '#core/operations/refusal.ts'
import { lacksPhoto, type Post, wholeText } from '#posts/post.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { movePostItems } from '#service/collections/items.ts'
import { photoAccountsOf } from '#service/connections/connections.ts'
import { digestOf } from '#service/secrets.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { moveNotes } from '#service/team/notes.ts'
import { newDetails, newPost } from './new-post.ts'
import { addPost, findPost, listPosts, removePost } from './posts.ts'

interface Draft {
  /** What makes it this draft: asked for again under the same key, it is not stored a second time. */
  key: string
  title: string
  caption: string
  /** The wished time, as an ISO instant. Nothing is planned. */
  at?: string
  /** A picture of the shop that the post may keep as its own. */
  picture?: string
  thumbnail?: string
  igFormat?: Post['igFormat']
}

const NO_PHOTO = {
  tr: 'Bu taslağın fotoğrafı yok. Önce fotoğraf ekle.',
  en: 'This draft has no photo. Add a photo first.',
}

const idOf = (workspaceId: WorkspaceId, key: string) => digestOf(`${workspaceId}/draft/${key}`).slice(0, 24)

/** One that was rejected may be written anew. */
export function findDraft(workspaceId: WorkspaceId, key: string): Post | undefined {
  const post = findPost(workspaceId, idOf(workspaceId, key))
  return post?.status === 'rejected' ? undefined : post
}

/** A draft that the service has written for the shop. */
export function addDraft(
  { workspaceId, userId }: Actor,
  { key, title, caption, at, picture = '', thumbnail = picture, igFormat = null }: Draft,
): Post {
  const known = findDraft(workspaceId, key)
  if (known) return known
  const accounts = photoAccountsOf(workspaceId)
  const post = newPost({
    targets: [accounts.find((id) => id === 'instagram') ?? accounts[0]],
    id: idOf(workspaceId, key),
    productName: title,
    caption,
    scheduledAt: at ?? null,
    createdAt: new Date().toISOString(),
    processedImage: picture,
    thumbnail,
    igFormat,
  })
  addPost(workspaceId, post, newDetails({ createdBy: userId, draftedCaption: caption }))
  return post
}

/** Refused while somebody is there to add one, and not at the planned minute. */
export function requirePhoto(post: Post | undefined): void {
  if (post && lacksPhoto(post)) throw new Refusal(NO_PHOTO, 409)
}

/** A draft gets its photo in the composer, which makes a new post of the same name and text. */
export function removeDraftsReplacedBy(workspaceId: WorkspaceId, post: Post): void {
  // The shop's pinned hashtags may have been added to the new one.
  const text = wholeText({ ...post, hashtags: '' })
  for (const draft of listPosts(workspaceId, { processedImage: '', productName: post.productName })) {
    if (!lacksPhoto(draft) || wholeText(draft) !== text) continue
    moveNotes(workspaceId, draft.id, post.id)
    movePostItems(workspaceId, draft.id, post.id)
    removePost(workspaceId, draft.id)
  }
}
