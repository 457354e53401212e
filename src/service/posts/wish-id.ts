// A person's press of "create" is a wish, and one wish must become one post, however often the call is repeated.
// The composer names each wish, and its job bears that name, so a repeated call finds what has become of it, and so does
// a page that never got the first answer. The call may also come with a form that was changed in between: `wishKey`, the
// digest of the form, tells.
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

const madeFor = (workspaceId: WorkspaceId, wishId: string) =>
  jobStatus(workspaceId, wishId)?.result as Post | undefined

/** Whether a post is there that was made from another form. */
export const isOfEarlierForm = (workspaceId: WorkspaceId, id: string, wishKey: string): boolean =>
  findPost(workspaceId, id) !== undefined && requireDetails(workspaceId, id).wishKey !== wishKey

/**
 * The id of the wish's post. Where it belongs to a post of an earlier form, that post makes way if nobody has worked on
 * it since it was made. Otherwise it stays, and the changed wish gets the next id, which is made from this one.
 */
export function idOfWish(
  workspaceId: WorkspaceId,
  wishId: string,
  wishKey: string,
  made = madeFor(workspaceId, wishId),
): string {
  const id = digestOf(`${workspaceId}/${wishId}`).slice(0, 24)
  const mustStay =
    isOfEarlierForm(workspaceId, id, wishKey) && !isDeepStrictEqual(readPost(workspaceId, id), made)
  return mustStay ? idOfWish(workspaceId, id, wishKey, made) : id
}

export function isUnderWayOrMade(workspaceId: WorkspaceId, wishId: string, wishKey: string): boolean {
  const open = postJob.openInput(workspaceId, wishId)
  if (open) return open.details.wishKey === wishKey
  const id = madeFor(workspaceId, wishId)?.id
  return (
    id !== undefined && findPost(workspaceId, id) !== undefined && !isOfEarlierForm(workspaceId, id, wishKey)
  )
}
