import { anyOf, plainLetters } from '#locale/letters.ts'
import { replacePlain } from '#service/words/number-words.ts'
import { type KeywordRule, matchKeywordRule } from '#shopdesk/auto-replies/keyword-rule.ts'
import { type ProductCard, stockState } from '#shopdesk/products/product-card.ts'
import { PRICE, STOCK } from './customer-words.ts'
import { cardsMeantBy, cardsNamedIn, thingsIn } from './named-cards.ts'

const DELIVERY = anyOf(String.raw`(?:kargo|teslimat|kurye|shipping|delivery)\p{L}*`)

export const isAboutDelivery = (text: string) => DELIVERY.test(plainLetters(text))

const STOCK_WORDS = new RegExp(STOCK, 'gu')
/** The customer's own: "adresimi atıyorum". */
const THEIR_PLACE = new RegExp(anyOf('(?:adres|konum)[iu]m(?:[iu]|[ae]|d[ae]n?)?'), 'gu')
const PRICE_WORDS = new RegExp(anyOf('kaça|ne ?kadar'), 'gu')

/**
 * The first rule that answers a message. A keyword alone cannot tell: "ne kadar" also stands in "Kargo ne kadar?", and
 * in a question about simit that a reply with the price of baklava would answer wrongly. Nor does a rule know what is
 * sold out: "Merhaba, var!"
 */
export function findFittingRule(
  message: string,
  postTitle: string,
  rules: KeywordRule[],
  cards: ProductCard[],
): KeywordRule | undefined {
  const asked = cardsMeantBy(message, postTitle, cards)
  const asksPrice = PRICE.test(plainLetters(message))
  const isForGoods = asksPrice || STOCK.test(plainLetters(message))
  const isSoldOut = isForGoods && asked.some((card) => stockState(card) === 'out')

  /** Without the words that ask for something else than the rule is about. */
  function soughtBy({ keywords }: KeywordRule): string {
    // What stands on no card may not be there: a rule for "var mı" does not know, one for "randevu" does.
    const open = replacePlain(message, THEIR_PLACE, () => ' ')
    const known = asked.length > 0 ? open : replacePlain(open, STOCK_WORDS, () => ' ')
    const isForPrice = PRICE.test(plainLetters(keywords))
    // "Kaça kadar açıksınız?"
    return isForPrice && !asksPrice ? replacePlain(known, PRICE_WORDS, () => ' ') : known
  }

  function answers({ keywords, reply }: KeywordRule): boolean {
    if (isAboutDelivery(message)) return isAboutDelivery(keywords)
    if (isSoldOut) return false
    const told = cardsNamedIn(reply, cards)
    if (told.length === 0) return true
    return asked.length > 0
      ? asked.some((card) => told.includes(card))
      : !thingsIn(message, cards).some(({ thing }) => thing)
  }
  return rules.find((rule) => matchKeywordRule(soughtBy(rule), [rule]) && answers(rule))
}
