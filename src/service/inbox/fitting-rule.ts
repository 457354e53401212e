import { anyOf, plainLetters } from '#locale/letters.ts'
import { type KeywordRule, matchKeywordRule } from '#shopdesk/auto-replies/keyword-rule.ts'
import type { ProductCard } from '#shopdesk/products/product-card.ts'
import { STOCK } from './customer-words.ts'
import { cardsMeantBy, cardsNamedIn, thingsIn } from './named-cards.ts'

const DELIVERY = anyOf(String.raw`(?:kargo|teslimat|kurye|shipping|delivery)\p{L}*`)

export const isAboutDelivery = (text: string) => DELIVERY.test(plainLetters(text))

/**
 * The first rule that answers a message. A keyword alone cannot tell: "ne kadar" also stands in "Kargo ne kadar?", and
 * in a question about simit that a reply with the price of baklava would answer wrongly.
 */
export function findFittingRule(
  message: string,
  postTitle: string,
  rules: KeywordRule[],
  cards: ProductCard[],
): KeywordRule | undefined {
  const asked = cardsMeantBy([message, postTitle], cards)
  const letters = plainLetters(message)
  // What stands on no card may not be there. A rule for "var mı" does not know, one for "randevu" does.
  const sought = STOCK.test(letters) && asked.length === 0 ? letters.replace(STOCK, ' ') : message
  function answers({ keywords, reply }: KeywordRule): boolean {
    if (isAboutDelivery(message)) return isAboutDelivery(keywords)
    const told = cardsNamedIn(reply, cards)
    if (told.length === 0) return true
    return asked.length > 0
      ? asked.some((card) => told.includes(card))
      : !thingsIn(message, cards).some(({ thing }) => thing)
  }
  return rules.find((rule) => matchKeywordRule(sought, [rule]) && answers(rule))
}
