import type { Post } from '#posts/post.ts'
import type { PassedOver } from '#posts/queue/repost-queue.ts'
import { offSeasonReader } from '#service/planning/special-days.ts'
import { oldPriceReader } from '#service/products/old-price.ts'
import { readSoldOut } from '#service/products/stock-guard.ts'
import type { WorkspaceId } from '#service/store/owner.ts'

/** Tells why a plan passes over a post for now, for its turns and for whoever looks at the plan. */
export function passedOverReader(workspaceId: WorkspaceId): (post: Post) => PassedOver | undefined {
  const tellsOldPrice = oldPriceReader(workspaceId)
  const { isSoldOut } = readSoldOut(workspaceId)
  const isOffSeason = offSeasonReader(workspaceId)
  return (post) => {
    if (tellsOldPrice(post, post.publishedAt ?? '')) return 'oldPrice'
    if (isSoldOut(post)) return 'soldOut'
    return isOffSeason(post.caption) ? 'offSeason' : undefined
  }
}
