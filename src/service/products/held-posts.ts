import { turkeyDay } from '#locale/dates.ts'
import { textToPublish } from '#platforms/caption/combined-caption.ts'
import { hasGoneOut, type Post } from '#posts/post.ts'
import { hasEnded } from '#service/planning/past-days.ts'
import { listPosts, requireDetails } from '#service/posts/posts.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { priceToPay } from '#shopdesk/products/product-card.ts'
import { oldPriceReader } from './old-price.ts'
import { readSoldOut } from './stock-guard.ts'

/**
 * Tells what of a post no longer holds for whoever sends it now, or by the time of its plan. What was true when somebody
 * last let it go is only asked of what has changed since.
 */
export function staleReader(workspaceId: WorkspaceId): (post: Post) => Pick<Post, 'heldBy' | 'priceNow'> {
  let read: [isSoldOut: (post: Post) => boolean, findOldPrice: ReturnType<typeof oldPriceReader>]
  return (post) => {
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

/**
 * Why a planned post is held back, and what whoever shares a draft should know. Once some platform has it, it goes to the
 * others too.
 */
export function holdReader(workspaceId: WorkspaceId): ReturnType<typeof staleReader> {
  const read = staleReader(workspaceId)
  return (post) => (post.status === 'rejected' || hasGoneOut(post) ? { heldBy: null } : read(post))
}

/** Planned posts that tell an old price. For whoever has just changed prices. */
export function listOldPlans(workspaceId: WorkspaceId): Pick<Post, 'productName' | 'priceNow'>[] {
  const hold = holdReader(workspaceId)
  return listPosts(workspaceId, { status: 'scheduled' }).flatMap((post) => {
    const { heldBy, priceNow } = hold(post)
    return heldBy === 'oldPrice' ? { productName: post.productName, priceNow } : []
  })
}
