import { addDays, wallToInstant } from '#locale/dates.ts'
import { plainLetters } from '#locale/letters.ts'
import { readNumber } from '#locale/numbers.ts'
import { MONEY } from '#locale/units.ts'
import { textToPublish } from '#platforms/caption/combined-caption.ts'
import type { Post } from '#posts/post.ts'
import { thingsIn } from '#service/inbox/named-cards.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { amountsIn, pricesIn } from '#service/writer/amounts.ts'
import { priceToPay } from '#shopdesk/products/product-card.ts'
import { cards, cardsOfPosts, type FormerOffer, type Offer, type StoredCard } from './cards.ts'

/** What a card offers at this time or will on some later day, and what it no longer does. */
function offersOf(card: StoredCard, at: number): { now: Offer[]; former: FormerOffer[] } {
  const { priceTl, discountOn, formerOffers } = card
  const ofDays = Object.entries(discountOn).map(([day, discountPercent]) => {
    return { priceTl, discountPercent, until: wallToInstant(`${addDays(day, 1)}T00:00`)! }
  })
  const isOver = ({ until }: FormerOffer) => Date.parse(until) <= at
  return {
    now: [card, ...ofDays.filter((offer) => !isOver(offer))],
    // A price that was only taken away was true.
    former: [...formerOffers, ...ofDays.filter(isOver)].map((offer) =>
      priceTl ? offer : { ...offer, priceTl },
    ),
  }
}

/** What customers are not to pay: "500 TL yerine 400 TL", "500 TL üzeri kargo bedava". */
const NOT_PAID = /\d[\d.,]* ?(?:tl|₺|lira)? ?(?:yerine|(?:ve )?(?:üzeri|üstü))/giu

/** "%50 pamuk" is no discount. */
const discountsIn = (text: string) =>
  /indirim|iskonto|discount|(?<!\p{L})off(?!\p{L})/u.test(plainLetters(text))
    ? amountsIn(text).flatMap((amount) => (amount.includes('%') ? (readNumber(amount) ?? []) : []))
    : []

const pricesOf = (offer: Offer): (number | null)[] => [offer.priceTl, priceToPay(offer)]
const discountsOf = ({ discountPercent }: Offer) => [discountPercent]

const AMOUNT = new RegExp(MONEY, 'giu')

/**
 * Whether a post tells some platform a price or discount that a product has lost since, or will have by its time; or that
 * one card, where only this was `changed`.
 */
export function oldPriceReader(
  workspaceId: WorkspaceId,
  changed?: StoredCard,
): (post: Post, since: string) => boolean {
  const all = cards.list(workspaceId)
  const cardsOf = cardsOfPosts(all)
  const former = (changed ? [changed] : all).flatMap((card) => offersOf(card, Infinity).former)
  const lost = new Set(former.flatMap((offer) => [...pricesOf(offer), ...discountsOf(offer)]))
  return (post, since) => {
    const at = Math.max(Date.now(), Date.parse(post.scheduledAt ?? '') || 0)
    const ofPost = cardsOf(post.productName)
    const texts = post.targets.map((platform) => textToPublish(post, platform).replace(NOT_PAID, ''))

    function tellsFormer(read: (text: string) => number[], valuesOf: typeof pricesOf): boolean {
      const offersAny = (card: StoredCard, told: number[]) =>
        offersOf(card, at).now.some((offer) => valuesOf(offer).some((value) => value && told.includes(value)))

      /**
       * Whoever let the post go after that may mean the old one, but not where they have corrected it for another
       * platform.
       */
      function hasLost(card: StoredCard, value: number): boolean {
        const from = texts.some((text) => offersAny(card, read(text))) ? '' : since
        return offersOf(card, at).former.some(
          (offer) => offer.until > from && valuesOf(offer).includes(value),
        )
      }

      return texts.some((text) => {
        const told = read(text)
        /** Of "önce 600, şimdi 450 TL" both are true. */
        const isOld = (value: number, named: StoredCard[]) =>
          !named.some((card) => offersAny(card, [value])) &&
          named.some((card) => !offersAny(card, told) && hasLost(card, value))
        const inDoubt = told.filter(
          (value) => lost.has(value) && !ofPost.some((card) => offersAny(card, [value])),
        )
        if (inDoubt.length === 0) return false
        if (inDoubt.some((value) => isOld(value, ofPost))) return true
        // Of "Lale 450 TL, gül 600 TL" each is about what stands before it, which is found as in a question.
        return thingsIn(text.replace(AMOUNT, '$& ne kadar\n'), all).some(({ piece, named }) =>
          read(piece).some((value) => isOld(value, named)),
        )
      })
    }

    return tellsFormer(pricesIn, pricesOf) || tellsFormer(discountsIn, discountsOf)
  }
}
