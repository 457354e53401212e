import type { Post } from '#posts/post.ts'
import type { PassedOver } from '#posts/queue/repost-queue.ts'
import { offSeasonReader } from '#service/planning/special-days.ts'
import { holdReader } from '#service/products/held-posts.ts'
import type { WorkspaceId } from '#service/store/owner.ts'

/** Tells why a plan passes over a post for now, for its turns and for whoever looks at the plan. */
export function passedOverReader(workspaceId: WorkspaceId): (post: Post) => PassedOver | undefined {
  const hold = holdReader(workspaceId)
  const isOffSeason = offSeasonReader(workspaceId)
  return (post) => hold(post).heldBy ?? (isOffSeason(post.caption) ? 'offSeason' : undefined)
}

/** For good, unless somebody changes the post. */
export const isOutdated = (why: PassedOver | undefined) => why === 'oldPrice' || why === 'ended'
