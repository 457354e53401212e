import { turkeyDay } from '#locale/dates.ts'
import { textToPublish } from '#platforms/caption/combined-caption.ts'
import { heldWordsOf } from '#posts/held-words.ts'
import { hasGoneOut, type Held, isPublished, type Post } from '#posts/post.ts'
import { endedIn } from '#service/planning/past-days.ts'
import { listPosts, requireDetails, updateDetails } from '#service/posts/posts.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { priceToPay } from '#shopdesk/products/product-card.ts'
import { cards, cardsOfPosts } from './cards.ts'
import { oldPriceReader } from './old-price.ts'
import { areAllOut } from './stock-guard.ts'

/** All that customers would read. */
const textsOf = (post: Post, pictureWords: string) => [
  ...new Set([...post.targets.map((platform) => textToPublish(post, platform)), pictureWords]),
]

const outTimeOf = ({ scheduledAt }: Post) => Math.max(Date.now(), Date.parse(scheduledAt ?? '') || 0)

function endedWordsOf(post: Post, texts: string[]): string[] {
  const day = turkeyDay(outTimeOf(post))
  const readOn = post.publishedAt ? turkeyDay(new Date(post.publishedAt)) : day
  return texts.flatMap((text) => endedIn(text, readOn, day))
}

function inSentences(given: Held, pictureWords: string, { caption }: Post): Held {
  const { heldWords = '' } = given
  const isOnPicture = pictureWords.includes(heldWords) && !caption.includes(heldWords)
  const held = { ...given, isOnPicture }
  return { ...held, heldFor: { tr: heldWordsOf(held, 'tr'), en: heldWordsOf(held, 'en') } }
}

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
    const { letGoAt, evenIf, pictureWords } = requireDetails(workspaceId, post.id)
    // What somebody meant of a plan, the next one is asked about again.
    const isMeant = (what: string) => post.status === 'scheduled' && evenIf.includes(what)
    if (areAllOut(ofPost) && !isMeant('soldOut')) return { heldBy: 'soldOut' }

    const texts = textsOf(post, pictureWords)
    const span = {
      since: post.publishedAt ?? letGoAt,
      at: outTimeOf(post),
      isMeant: isMeant('oldPrice'),
    }
    const old = readers.findOldPrice(ofPost, texts, span)
    if (old) {
      const { name, discountPercent } = old.card
      const isOther = !ofPost.includes(old.card)
      const priceNow = { name, isOther, priceTl: priceToPay(old.card), discountPercent }
      return inSentences({ heldBy: 'oldPrice', heldWords: old.words, priceNow }, pictureWords, post)
    }
    // An earlier release has not kept the words.
    if (isMeant('ended')) return { heldBy: null }
    const heldWords = endedWordsOf(post, texts).find((words) => !isMeant(words))
    return heldWords ? inSentences({ heldBy: 'ended', heldWords }, pictureWords, post) : { heldBy: null }
  }
}

/**
 * Whoever plans or approves a post after its page has `told` what no longer holds means it so, for this plan. Who knows
 * that there is no stock may not know the new price, and a text may get another date.
 */
export function letGo(workspaceId: WorkspaceId, post: Post, told: Held = {}): void {
  const { evenIf, pictureWords } = requireDetails(workspaceId, post.id)
  const { heldBy, heldWords } = holdReader(workspaceId)(post)
  const known = post.status === 'scheduled' ? evenIf : []
  const isMeant = told.heldBy === heldBy && (told.heldWords ?? heldWords) === heldWords
  const meant = heldBy === 'ended' ? endedWordsOf(post, textsOf(post, pictureWords)) : [heldBy ?? []].flat()
  updateDetails(workspaceId, post.id, {
    evenIf: isMeant ? [...new Set([...known, ...meant])] : known,
    ...(isMeant && heldBy === 'oldPrice' && { letGoAt: new Date().toISOString() }),
  })
}

/** Planned posts that tell an old price. For whoever has just changed prices. */
export function listOldPlans(workspaceId: WorkspaceId): Pick<Post, 'productName' | 'priceNow'>[] {
  const hold = holdReader(workspaceId)
  return listPosts(workspaceId, { status: 'scheduled' }).flatMap((post) => {
    const { heldBy, priceNow } = hold(post)
    return heldBy === 'oldPrice' ? { productName: post.productName, priceNow } : []
  })
}
