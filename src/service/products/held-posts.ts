import { turkeyDay } from '#locale/dates.ts'
import { textToPublish } from '#platforms/caption/combined-caption.ts'
import { hasGoneOut, isPublished, type Post } from '#posts/post.ts'
import { hasEnded } from '#service/planning/past-days.ts'
import { listPosts, requireDetails } from '#service/posts/posts.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { priceToPay } from '#shopdesk/products/product-card.ts'
import { oldPriceReader } from './old-price.ts'
import { readSoldOut } from './stock-guard.ts'

/**
 * Tells why a planned post is held back, and of any other what no longer holds for whoever sends it now. A plan that some
 * platform has already goes to the others, too.
 */
export function holdReader(workspaceId: WorkspaceId): (post: Post) => Pick<Post, 'heldBy' | 'priceNow'> {
  let read: [isSoldOut: (post: Post) => boolean, findOldPrice: ReturnType<typeof oldPriceReader>]
  return (post) => {
    if (post.status === 'rejected' || (hasGoneOut(post) && !isPublished(post.status))) return { heldBy: null }
    read ??= [readSoldOut(workspaceId).isSoldOut, oldPriceReader(workspaceId)]
    const [isSoldOut, findOldPrice] = read
    const { publishedAt } = post
    const { letGoAt, evenIfSoldOut, pictureWords } = requireDetails(workspaceId, post.id)
    if (isSoldOut(post) && (publishedAt || !evenIfSoldOut)) return { heldBy: 'soldOut' }

    const texts = [...post.targets.map((platform) => textToPublish(post, platform)), pictureWords]
    const goesOutAt = Math.max(Date.now(), Date.parse(post.scheduledAt ?? '') || 0)
    const card = findOldPrice(post.productName, texts, { since: publishedAt ?? letGoAt, at: goesOutAt })
    if (card) return { heldBy: 'oldPrice', priceNow: { name: card.name, priceTl: priceToPay(card) } }
    const day = turkeyDay(goesOutAt)
    const readOn = publishedAt ? turkeyDay(new Date(publishedAt)) : day
    return { heldBy: texts.some((text) => hasEnded(text, readOn, day)) ? 'ended' : null }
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
