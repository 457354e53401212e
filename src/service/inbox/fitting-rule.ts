import { anyOf, plainLetters } from '#locale/letters.ts'
import { readNumber } from '#locale/numbers.ts'
import { amountsIn } from '#service/writer/amounts.ts'
import { holdsKeyword, type KeywordRule, keywordsOf } from '#shopdesk/auto-replies/keyword-rule.ts'
import { type ProductCard, stockState } from '#shopdesk/products/product-card.ts'
import { isOtherSize, namesSizes } from './asked-size.ts'
import { PRICE, STOCK } from './customer-words.ts'
import { cardsMeantBy, cardsNamedIn, thingsIn } from './named-cards.ts'

const DELIVERY = anyOf(String.raw`(?:kargo|teslimat|kurye|shipping|delivery)\p{L}*`)

export const isAboutDelivery = (text: string) => DELIVERY.test(plainLetters(text))

/** `meant` are the cards that the message means. */
export const asksForSoldOut = (message: string, meant: ProductCard[]) =>
  STOCK.test(plainLetters(message)) && meant.some((card) => stockState(card) === 'out')

/** Nobody but the shop knows whether there is this one. */
export const asksForSize = (message: string, meant: ProductCard[]) =>
  STOCK.test(plainLetters(message)) && meant.some((card) => isOtherSize(card, message))

/** "Yarım kilosu 600 TL", "650 TL'den başlıyor" and "650-900 TL" are the price on no card. */
const ON_NO_CARD = anyOf(
  String.raw`(?:yarım|çeyrek|dilim|porsiyon|başl|half|slice|start)\p{L}*|(?:tl|lira) aras\p{L}*`,
  String.raw`\d ?[-–] ?[\d.,]+ ?(?:tl|lira|₺)`,
)

/** In lira, without those that are about delivery. "Simit 20, börek 90 TL" are two. */
function pricesIn(reply: string) {
  const pieces = reply.split(/[!?\n]|[.,](?!\d)/).filter((piece) => !isAboutDelivery(piece))
  const hasPrice = pieces.flatMap(amountsIn).some((amount) => !amount.includes('%'))
  return hasPrice
    ? pieces.flatMap((piece) => piece.match(/\d[\d.,]*/g) ?? []).map((each) => readNumber(each))
    : []
}

/** A saved reply does not follow its products' cards, which have another price by now. */
export function tellsOtherPrice(reply: string, meant: ProductCard[]): boolean {
  const told = pricesIn(reply)
  if (told.length === 0 || ON_NO_CARD.test(plainLetters(reply))) return false
  return cardsNamedIn(reply, meant).some(({ priceTl, discountPercent }) => {
    const reduced = priceTl && priceTl * (1 - (discountPercent ?? 0) / 100)
    return reduced && !told.some((amount) => amount === priceTl || amount?.toFixed() === reduced.toFixed())
  })
}

const STOCK_WORDS = new RegExp(STOCK, 'gu')
/** The customer's own, or that of their order: "adresimi", "konum atıyorum", "siparişim nerede". */
const THEIR_PLACE = new RegExp(
  anyOf(
    '(?:adres|konum)[iu]m(?:[iu]|[ae]|d[ae]n?)?',
    String.raw`(?:adres|konum)[iu]? (?:at|yaz|yolla|gönder)\p{L}*[iu]m`,
    String.raw`(?:sipariş|paket|ürün)[iu]m\p{L}* nere?de\p{L}*|nere?de kal(?:dı|mış)\p{L}*`,
  ),
  'gu',
)
const PRICE_WORDS = new RegExp(anyOf('kaça|ne ?kadar'), 'gu')

/** Whether a rule has a keyword in a message, whatever else this is about. Many type no Turkish letters. */
export const mayFit = ({ keywords }: KeywordRule, message: string): boolean =>
  holdsKeyword(plainLetters(message), keywordsOf({ keywords: plainLetters(keywords) }))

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
  const asked = cardsMeantBy(message, postTitle, cards)
  const letters = plainLetters(message)
  const asksPrice = PRICE.test(letters)
  const [isSoldOut, asksSize] = [asksForSoldOut(message, asked), asksForSize(message, asked)]

  /** Without the words that ask for something else than the rule is about. */
  function soughtBy(keywords: string): string {
    // What stands on no card may not be there: a rule for "var mı" does not know, one for "randevu" does.
    const open = letters.replace(THEIR_PLACE, ' ')
    const known = asked.length > 0 ? open : open.replace(STOCK_WORDS, ' ')
    // "Kaça kadar açıksınız?"
    return PRICE.test(keywords) && !asksPrice ? known.replace(PRICE_WORDS, ' ') : known
  }

  return rules.find(({ keywords: typed, reply }) => {
    const keywords = plainLetters(typed)
    const sought = keywordsOf({ keywords })
    if (!holdsKeyword(soughtBy(keywords), sought)) return false
    if (isAboutDelivery(message)) return isAboutDelivery(keywords)
    // A saved "Merhaba, var!" would be wrong then.
    if (STOCK.test(keywords) && (isSoldOut || (asksSize && !namesSizes(keywords)))) return false

    const told = cardsNamedIn(reply, cards)
    if (told.length === 0) return true
    if (asked.length > 0) return asked.some((card) => told.includes(card))
    // Whoever asks for "kaplama" is answered by the rule for it, whatever its reply names besides.
    return thingsIn(message, cards).every(({ thing }) => !thing || holdsKeyword(thing, sought))
  })
}
