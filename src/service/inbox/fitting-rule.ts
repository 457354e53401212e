import { anyOf, plainLetters } from '#locale/letters.ts'
import { type KeywordRule, matchKeywordRule } from '#shopdesk/auto-replies/keyword-rule.ts'
import type { ProductCard } from '#shopdesk/products/product-card.ts'
import { cardsMeantBy, cardsNamedIn } from './named-cards.ts'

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
  function answers({ keywords, reply }: KeywordRule): boolean {
    if (isAboutDelivery(message)) return isAboutDelivery(keywords)
    const [asked, told] = [cardsMeantBy([message, postTitle], cards), cardsNamedIn(reply, cards)]
    return asked.length === 0 || told.length === 0 || asked.some((card) => told.includes(card))
  }
  return rules.find((rule) => matchKeywordRule(message, [rule]) && answers(rule))
}
