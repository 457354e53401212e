import { turkeyDay } from '#locale/dates.ts'
import { hasGoneOut, type HeldBy, type Post } from '#posts/post.ts'
import { hasEnded } from '#service/planning/past-days.ts'
import { listPosts, requireDetails } from '#service/posts/posts.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import type { StoredCard } from './cards.ts'
import { oldPriceReader } from './old-price.ts'
import { readSoldOut } from './stock-guard.ts'

/**
 * Why a planned post is held back, and what whoever shares a draft should know, as things stand now. Once some platform
 * has it, it goes to the others too.
 */
export function holdReader(workspaceId: WorkspaceId, changed?: StoredCard): (post: Post) => HeldBy | null {
  let read: [isSoldOut: (post: Post) => boolean, tellsOldPrice: ReturnType<typeof oldPriceReader>]
  return (post) => {
    if (post.status === 'rejected' || hasGoneOut(post)) return null
    read ??= [readSoldOut(workspaceId).isSoldOut, oldPriceReader(workspaceId, changed)]
    const [isSoldOut, tellsOldPrice] = read
    const { letGoAt, evenIfSoldOut } = requireDetails(workspaceId, post.id)
    if (!evenIfSoldOut && isSoldOut(post)) return 'soldOut'
    if (tellsOldPrice(post, letGoAt)) return 'oldPrice'
    const goesOutAt = Math.max(Date.now(), Date.parse(post.scheduledAt ?? '') || 0)
    return hasEnded(post.caption, turkeyDay(goesOutAt)) ? 'ended' : null
  }
}

/** The products of planned posts that tell an old price, as they are called there. For whoever has just changed prices. */
export function toldAtOldPrice(workspaceId: WorkspaceId, changed?: StoredCard): string[] {
  const heldBy = holdReader(workspaceId, changed)
  const posts = listPosts(workspaceId, { status: 'scheduled' }).filter((post) => heldBy(post) === 'oldPrice')
  return posts.flatMap(({ productName }) => productName ?? [])
}
