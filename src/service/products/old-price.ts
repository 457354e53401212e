import { addDays, wallToInstant } from '#locale/dates.ts'
import { plainLetters } from '#locale/letters.ts'
import { readNumber } from '#locale/numbers.ts'
import { textToPublish } from '#platforms/caption/combined-caption.ts'
import type { Post } from '#posts/post.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { amountsIn, pricesIn } from '#service/writer/amounts.ts'
import { priceToPay } from '#shopdesk/products/product-card.ts'
import { cards, cardsOfPosts, type FormerOffer, type Offer, type StoredCard } from './cards.ts'

/** What these cards offer at this time or will on some later day, and what they no longer do. */
function offersOf(same: StoredCard[], at: number): { now: Offer[]; former: FormerOffer[] } {
  const ofDays = same.flatMap(({ priceTl, discountOn }) =>
    Object.entries(discountOn).map(([day, discountPercent]) => {
      return { priceTl, discountPercent, until: wallToInstant(`${addDays(day, 1)}T00:00`)! }
    }),
  )
  const isOver = ({ until }: FormerOffer) => Date.parse(until) <= at
  return {
    now: [...same, ...ofDays.filter((offer) => !isOver(offer))],
    former: [...same.flatMap(({ formerOffers }) => formerOffers), ...ofDays.filter(isOver)],
  }
}

/** Of "500 TL yerine 400 TL" customers are to pay the second. */
const pricesToldIn = (text: string) => pricesIn(text.replace(/\d[\d.,]* ?(?:tl|₺|lira)? yerine/gi, ''))

/** "%50 pamuk" is no discount. */
const discountsIn = (text: string) =>
  /indirim|iskonto|discount|(?<!\p{L})off(?!\p{L})/u.test(plainLetters(text))
    ? amountsIn(text).flatMap((amount) => (amount.includes('%') ? (readNumber(amount) ?? []) : []))
    : []

const pricesOf = (offer: Offer): (number | null)[] => [offer.priceTl, priceToPay(offer)]
const discountsOf = ({ discountPercent }: Offer) => [discountPercent]

/** Whether a post tells some platform a price or discount that its product has lost since, or will have by its time. */
export function oldPriceReader(workspaceId: WorkspaceId): (post: Post, since: string) => boolean {
  const cardsOf = cardsOfPosts(cards.list(workspaceId))
  return (post, since) => {
    const goesOutAt = Math.max(Date.now(), Date.parse(post.scheduledAt ?? '') || 0)
    const { now, former } = offersOf(cardsOf(post.productName), goesOutAt)
    if (former.length === 0) return false
    const texts = post.targets.map((platform) => textToPublish(post, platform))

    /**
     * What has ended, and nothing that is so now. Whoever let the post go after that may mean the old one, but not where
     * they have corrected it for another platform.
     */
    function tellsFormer(read: (text: string) => number[], valuesOf: typeof pricesOf): boolean {
      const tells = (told: number[], offer: Offer) =>
        valuesOf(offer).some((value) => value && told.includes(value))
      const isCurrent = (told: number[]) => now.some((offer) => tells(told, offer))
      const all = texts.map(read)
      const from = all.some(isCurrent) ? '' : since
      const ended = former.filter(({ until }) => until > from)
      return all.some((told) => !isCurrent(told) && ended.some((offer) => tells(told, offer)))
    }

    // A price that was only taken away was true.
    const hasPrice = now.some(({ priceTl }) => priceTl)
    return (hasPrice && tellsFormer(pricesToldIn, pricesOf)) || tellsFormer(discountsIn, discountsOf)
  }
}
