import type { PlatformId } from '#core/config/platforms.ts'
import type { ByPlatform } from '#platforms/caption/sections.ts'
import type { Post } from '#posts/post.ts'
import { NEW_QUEUE, type RepostQueue } from '#posts/queue/repost-queue.ts'
import { findPost } from '#service/posts/posts.ts'
import type { UserId, WorkspaceId } from '#service/store/owner.ts'
import { collection } from '#service/store/store.ts'
import { canRepeat } from './reposts.ts'

export interface Queue extends RepostQueue {
  createdAt: string
  /** It runs in this person's name, while they have the right. */
  savedBy: UserId
  lastTurnDay?: string
  lastPostId?: string
  /** The service was off on the day of its last turn. */
  hasMissedTurn?: boolean
  /** The shop's, by their user names, as they were at the last save, or when the plan last had one to go to. */
  accounts: ByPlatform
  /** Those that its posts then lacked. */
  lacks: PlatformId[]
  /** Since this day it lacks them all. */
  restsSince?: string
}

export const queues = collection<Queue>('repost-queue', {
  sortBy: (queue) => queue.createdAt,
  defaults: { ...NEW_QUEUE, accounts: {}, lacks: [] },
})

/** Its posts that can be repeated, the next one first. */
export function postsInTurn(workspaceId: WorkspaceId, { postIds, lastPostId = '' }: Queue): Post[] {
  const next = postIds.indexOf(lastPostId) + 1
  return [...postIds.slice(next), ...postIds.slice(0, next)]
    .map((id) => findPost(workspaceId, id))
    .filter((post) => canRepeat(workspaceId, post))
}
