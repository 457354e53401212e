import { turkeyDay } from '#locale/dates.ts'
import type { Post } from '#posts/post.ts'
import type { PassedOver } from '#posts/queue/repost-queue.ts'
import { hasEnded } from '#service/planning/past-days.ts'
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
    const readOn = turkeyDay(new Date(post.publishedAt ?? 0))
    if (tellsOldPrice(post, post.publishedAt ?? '')) return 'oldPrice'
    if (hasEnded(post.caption, readOn, turkeyDay(Date.now()))) return 'ended'
    if (isSoldOut(post)) return 'soldOut'
    return isOffSeason(post.caption) ? 'offSeason' : undefined
  }
}

/** For good, unless somebody changes the post. */
export const isOutdated = (why: PassedOver | undefined) => why === 'oldPrice' || why === 'ended'
