import type { PictureVariants } from '#composer/create/generation-input.ts'
import type { Desk } from '#core/config/desk.ts'
import { Refusal } from '#core/operations/refusal.ts'
import type { AccountHomeStats } from '#core/session/account.ts'
import type { ImageScore } from '#media/score/image-score.ts'
import type { ByPlatform } from '#platforms/caption/sections.ts'
import {
  isLive,
  POST_NOT_FOUND,
  type Post,
  type PostStatus,
  type PublishRef,
  targetsLeft,
} from '#posts/post.ts'
import { teamOf } from '#service/accounts/account.ts'
import { closePost, settlePost } from '#service/notifications/items.ts'
import type { UserId, WorkspaceId } from '#service/store/owner.ts'
import type { Where } from '#service/store/selection.ts'
import { collection, transaction } from '#service/store/store.ts'
import { NEW_DETAILS, NEW_POST } from './new-post.ts'

/** What the service keeps of a post beside the record that lists carry. */
export interface PostDetails {
  createdBy: UserId
  /** Who has sent it for approval since the owner last approved it. An earlier release has stored the last one only. */
  submittedBy?: UserId | UserId[]
  shareDesk: Desk
  visualScore: ImageScore | null
  /** What was written onto the picture. */
  pictureWords: string
  variants: PictureVariants
  /** Of a post that was written for X alone: the pictures that follow the first. */
  morePictures?: string[]
  sourceAssetId: string | null
  videoAssetId: string | null
  /** Typed for a platform; the others take the product's name. */
  titles: ByPlatform
  alsoStory: boolean
  locationOff: boolean
  hiddenFromDiscover: boolean
  /** What the writer was told, for a rewrite. */
  topicBrief: string
  schemaId: string | null
  /** The brand that its picture names; null for the one that is active when the text is written. */
  brandId: string | null
  chosenTags: ByPlatform
  rewrites: number
  /** The caption as it was made or last rewritten, before anybody changed it. */
  draftedCaption?: string
  /** The last one that was written for a plan. It is only offered. */
  proposedCaption: string
  /** The post's `edits` when Snap last wrote this draft. */
  draftedEdits?: number
  /** Tells a wish that is only repeated from one that was changed in between. */
  wishKey?: string
  /** Whoever may has known since then that it tells an old price; empty where nobody has. */
  letGoAt: string
  /** What they knew of its plan, and let it go all the same. A date is known by its words: "14 Şubat’a kadar". */
  evenIf: string[]
  /** The post that a queue repeats with this one. */
  repostOf?: string
}

const posts = collection<Post>('post', { sortBy: (post) => post.createdAt, defaults: NEW_POST })
const details = collection<PostDetails>('post-details', { defaults: NEW_DETAILS })

export function findPost(workspaceId: WorkspaceId, id: string): Post | undefined {
  return posts.get(workspaceId, id)
}

export function requirePost(workspaceId: WorkspaceId, id: string): Post {
  const post = findPost(workspaceId, id)
  if (!post) throw new Refusal(POST_NOT_FOUND, 404)
  return post
}

export function requireDetails(workspaceId: WorkspaceId, id: string): PostDetails {
  const found = details.get(workspaceId, id)
  if (!found) throw new Refusal(POST_NOT_FOUND, 404)
  return found
}

/** Newest first. */
export function listPosts(
  workspaceId: WorkspaceId,
  where?: Where<Post>,
  range?: { limit: number } | { from: string },
): Post[] {
  return posts.list(workspaceId, { where, ...range })
}

/** For the staff's queue. */
export const everyPost = (where: Where<Post>) => posts.everyone({ where })

export const sendersOf = (workspaceId: WorkspaceId, id: string) =>
  [requireDetails(workspaceId, id).submittedBy ?? []].flat()

export function listDetails(workspaceId: WorkspaceId): PostDetails[] {
  return details.list(workspaceId)
}

export function addPost(workspaceId: WorkspaceId, post: Post, more: PostDetails): void {
  transaction(() => {
    posts.put(workspaceId, post.id, post)
    details.put(workspaceId, post.id, more)
  })
}

/** `by` is whoever wanted it deleted. */
export function removePost(workspaceId: WorkspaceId, id: string, by?: UserId): void {
  transaction(() => {
    posts.remove(workspaceId, id)
    details.remove(workspaceId, id)
    for (const userId of teamOf(workspaceId)) closePost(userId, id, userId === by)
  })
}

/** What notices about a post depend on. */
const standOf = (post: Post) => JSON.stringify([post.status, post.approval ?? null, targetsLeft(post)])

const editedPartsOf = ({ caption, hashtags, productName, scheduledAt, targets }: Post) =>
  JSON.stringify([caption, hashtags, productName ?? '', scheduledAt ?? '', targets])

/** A change of the texts is for the platforms that lack the post. The others' copies keep theirs. */
function refsAfter({ caption, hashtags }: Post, { publishRefs, ...after }: Post): PublishRef[] {
  if (after.caption === caption && after.hashtags === hashtags) return publishRefs
  return publishRefs.map((ref) => (isLive(ref) ? { texts: { caption, hashtags }, ...ref } : ref))
}

export function updatePost(workspaceId: WorkspaceId, id: string, changes: Partial<Post>): Post {
  const before = requirePost(workspaceId, id)
  const post = { ...before, ...changes }
  const isEdited = editedPartsOf(post) !== editedPartsOf(before)
  return transaction(() => {
    if (standOf(post) !== standOf(before)) for (const userId of teamOf(workspaceId)) settlePost(userId, post)
    return posts.put(workspaceId, id, {
      ...post,
      publishRefs: refsAfter(before, post),
      edits: (before.edits ?? 0) + Number(isEdited),
    })
  })
}

export function updateDetails(workspaceId: WorkspaceId, id: string, changes: Partial<PostDetails>): void {
  details.put(workspaceId, id, { ...requireDetails(workspaceId, id), ...changes })
}

/** Newest first. */
export function listAwaitingApproval(workspaceId: WorkspaceId): Post[] {
  return posts.list(workspaceId, { where: { approval: 'pending' } })
}

export function countAwaitingApproval(workspaceId: WorkspaceId): number {
  return posts.count(workspaceId, { where: { approval: 'pending' } })
}

/** Counted as the posts list counts: a rejected post is not there. */
export function countPosts(workspaceId: WorkspaceId): AccountHomeStats {
  const byStatus = posts.tally(workspaceId, 'status')
  const count = (...states: PostStatus[]) => states.reduce((sum, status) => sum + (byStatus[status] ?? 0), 0)
  const published = count('published', 'published_without_location')
  const scheduled = count('scheduled')
  const total = published + scheduled + count('review', 'approved', 'failed')
  return { total, published, review: countAwaitingApproval(workspaceId), scheduled }
}
