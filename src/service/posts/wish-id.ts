// A person's press of "create" is a wish, and one wish must become one post, however often the call is repeated.
// The composer names each wish, and the post's id is made from that name, so a repeated call finds the post that is
// there. It may also come with a form that was changed in between: `wishKey`, the digest of the form, tells.
import { isDeepStrictEqual } from 'node:util'
import type { PostGenerationInput } from '#composer/create/generation-input.ts'
import type { Post } from '#posts/post.ts'
import { jobStatus } from '#service/jobs/jobs.ts'
import { digestOf } from '#service/secrets.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { postJob } from './make-post.ts'
import { findPost, requireDetails } from './posts.ts'
import { readPost } from './read-post.ts'

/** The digest leaves out the addresses of the pictures, which each attempt uploads anew. */
export function keyOfWish(input: PostGenerationInput): string {
  return digestOf(JSON.stringify({ ...input, processedImage: '', variants: null, sourceAssetId: null }))
}

/** Whether a post is there, and nobody has worked on it since it was made. Its product's price may have changed. */
function isUntouched(workspaceId: WorkspaceId, id: string): boolean {
  if (!findPost(workspaceId, id)) return false
  const {
    heldBy: _heldBy,
    heldWords: _heldWords,
    heldFor: _heldFor,
    isOnPicture: _isOnPicture,
    priceNow: _priceNow,
    ...post
  } = readPost(workspaceId, id)
  const made = jobStatus(workspaceId, id)?.result as Post | undefined
  return isDeepStrictEqual({ ...made, ...post }, made)
}

/** Whether the post with this id is there, and was made from a form that has been changed since. */
export function isOfEarlierForm(workspaceId: WorkspaceId, id: string, wishKey: string): boolean {
  return findPost(workspaceId, id) !== undefined && requireDetails(workspaceId, id).wishKey !== wishKey
}

/**
 * The id of both the job and the post. Where it belongs to a post of an earlier form, that post makes way if it is
 * untouched. Otherwise it stays, and the changed wish gets the next id, which is made from this one.
 */
export function idOfWish(workspaceId: WorkspaceId, wishId: string, wishKey: string): string {
  const id = digestOf(`${workspaceId}/${wishId}`).slice(0, 24)
  const mustStay = isOfEarlierForm(workspaceId, id, wishKey) && !isUntouched(workspaceId, id)
  return mustStay ? idOfWish(workspaceId, id, wishKey) : id
}

export function isUnderWayOrMade(workspaceId: WorkspaceId, id: string, wishKey: string): boolean {
  const open = postJob.openInput(workspaceId, id)
  if (open) return open.details.wishKey === wishKey
  const isMade = jobStatus(workspaceId, id)?.status === 'completed' && findPost(workspaceId, id) !== undefined
  return isMade && !isOfEarlierForm(workspaceId, id, wishKey)
}
