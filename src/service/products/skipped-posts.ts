import { DAY_MS } from '#locale/dates.ts'
import { type HeldBy, isPublished, type Post, targetsLeft } from '#posts/post.ts'
import { findPost } from '#service/posts/posts.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { collection } from '#service/store/store.ts'

const SHOWN_FOR_MS = 7 * DAY_MS

interface Skip {
  postId: string
  at: string
  /** The planned time. One that the staff have sent again may have had none. */
  dueAt?: string | null
  why: HeldBy | 'missed'
}

/** Planned posts that did not go out at their time. An earlier release has noted only what had sold out. */
const skips = collection<Skip>('skipped-post', { sortBy: ({ at }) => at, defaults: { why: 'soldOut' } })

export function noteSkip(
  workspaceId: WorkspaceId,
  postId: string,
  why: Skip['why'],
  dueAt: Skip['dueAt'],
): void {
  skips.put(workspaceId, postId, { postId, why, dueAt, at: new Date().toISOString() })
}

export function forgetSkip(workspaceId: WorkspaceId, postId: string): void {
  skips.remove(workspaceId, postId)
}

/** It is still what the skip has left: a draft that nobody has sent for approval since, or one that lacks accounts. */
const isLeft = (post: Post) =>
  isPublished(post.status)
    ? post.missedAt !== null && targetsLeft(post).length > 0
    : post.status === 'review' && post.approval !== 'pending' && post.approval !== 'changes'

/** Of the last week. */
export function listSkipped(workspaceId: WorkspaceId): (Omit<Skip, 'postId'> & { post: Post })[] {
  const from = new Date(Date.now() - SHOWN_FOR_MS).toISOString()
  return skips.list(workspaceId, { from }).flatMap(({ postId, ...skip }) => {
    const post = findPost(workspaceId, postId)
    return post && isLeft(post) ? { ...skip, post } : []
  })
}
