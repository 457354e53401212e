import { turkeyDay } from '#locale/dates.ts'
import { textToPublish } from '#platforms/caption/combined-caption.ts'
import { hasGoneOut, type Held, type HeldBy, isPublished, type Post } from '#posts/post.ts'
import { endedIn } from '#service/planning/past-days.ts'
import { listPosts, requireDetails } from '#service/posts/posts.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { priceToPay } from '#shopdesk/products/product-card.ts'
import { cards, cardsOfPosts } from './cards.ts'
import { oldPriceReader } from './old-price.ts'
import { areAllOut } from './stock-guard.ts'

/**
 * Tells why a planned post is held back, and of any other what no longer holds for whoever sends it now. A plan that some
 * platform has already goes to the others, too.
 */
export function holdReader(workspaceId: WorkspaceId): (post: Post) => Held {
  function read() {
    const all = cards.list(workspaceId)
    return { cardsOf: cardsOfPosts(all), findOldPrice: oldPriceReader(all) }
  }
  let readers: ReturnType<typeof read> | undefined
  return (post) => {
    if (post.status === 'rejected' || (hasGoneOut(post) && !isPublished(post.status))) return { heldBy: null }
    readers ??= read()
    const ofPost = readers.cardsOf(post.productName)
    const { publishedAt } = post
    const { letGoAt, evenIf, pictureWords } = requireDetails(workspaceId, post.id)
    const isMeant = (why: HeldBy) => !publishedAt && evenIf.includes(why)
    if (areAllOut(ofPost) && !isMeant('soldOut')) return { heldBy: 'soldOut' }

    const ofPlatforms = post.targets.map((platform) => textToPublish(post, platform))
    const texts = [...new Set([...ofPlatforms, pictureWords])]
    const goesOutAt = Math.max(Date.now(), Date.parse(post.scheduledAt ?? '') || 0)
    const span = { since: publishedAt ?? letGoAt, at: goesOutAt, isMeant: isMeant('oldPrice') }
    const old = readers.findOldPrice(ofPost, texts, span)
    if (old) {
      const { name, discountPercent } = old.card
      const priceNow = { name, priceTl: priceToPay(old.card), discountPercent }
      return { heldBy: 'oldPrice', heldWords: old.words, priceNow }
    }
    if (isMeant('ended')) return { heldBy: null }
    const day = turkeyDay(goesOutAt)
    const readOn = publishedAt ? turkeyDay(new Date(publishedAt)) : day
    const heldWords = texts.map((text) => endedIn(text, readOn, day)).find(Boolean)
    return heldWords ? { heldBy: 'ended', heldWords } : { heldBy: null }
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
