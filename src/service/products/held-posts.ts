import { turkeyDay } from '#locale/dates.ts'
import { hasGoneOut, type Post } from '#posts/post.ts'
import { hasEnded } from '#service/planning/past-days.ts'
import { listPosts, requireDetails } from '#service/posts/posts.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { priceToPay } from '#shopdesk/products/product-card.ts'
import { oldPriceReader } from './old-price.ts'
import { readSoldOut } from './stock-guard.ts'

/**
 * Why a planned post is held back, and what whoever shares a draft should know, as things stand now. Once some platform
 * has it, it goes to the others too.
 */
export function holdReader(workspaceId: WorkspaceId): (post: Post) => Pick<Post, 'heldBy' | 'priceNow'> {
  let read: [isSoldOut: (post: Post) => boolean, findOldPrice: ReturnType<typeof oldPriceReader>]
  return (post) => {
    if (post.status === 'rejected' || hasGoneOut(post)) return { heldBy: null }
    read ??= [readSoldOut(workspaceId).isSoldOut, oldPriceReader(workspaceId)]
    const [isSoldOut, findOldPrice] = read
    const { letGoAt, evenIfSoldOut } = requireDetails(workspaceId, post.id)
    if (!evenIfSoldOut && isSoldOut(post)) return { heldBy: 'soldOut' }
    const card = findOldPrice(post, letGoAt)
    if (card) return { heldBy: 'oldPrice', priceNow: { name: card.name, priceTl: priceToPay(card) } }
    const goesOutAt = Math.max(Date.now(), Date.parse(post.scheduledAt ?? '') || 0)
    return { heldBy: hasEnded(post.caption, turkeyDay(goesOutAt)) ? 'ended' : null }
  }
}

/** Planned posts that tell an old price. For whoever has just changed prices. */
export function listOldPlans(workspaceId: WorkspaceId): Pick<Post, 'productName' | 'priceNow'>[] {
  const hold = holdReader(workspaceId)
  return listPosts(workspaceId, { status: 'scheduled' }).flatMap((post) => {
    const { heldBy, priceNow } = hold(post)
    return heldBy === 'oldPrice' ? { productName: post.productName, priceNow } : []
  })
}
