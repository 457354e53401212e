import { anyOf, plainLetters } from '#locale/letters.ts'
import type { StoredCard } from '#service/products/cards.ts'
import { unwrittenIn } from '#service/writer/truth/chat-words.ts'
import { inventionIn } from '#service/writer/truth/invention.ts'
import { type Inquiry, NO_POST } from '#shopdesk/inbox/inbox.ts'
import { stockState } from '#shopdesk/products/product-card.ts'
import { isOtherSize } from './asked-size.ts'
import { HOURS, PLACE, PRICE, QUESTION, STOCK } from './customer-words.ts'
import { daysToName } from './feasts.ts'
import { findAnswer, guessesProduct } from './fitting-rule.ts'
import { cardsMeantBy, cardsNamedIn } from './named-cards.ts'
import { unknownNameIn, unknownPlaceIn } from './unknown-names.ts'

/** What a reply may state. */
export interface Told {
  /** What the shop's instruction lets customers know, and a saved reply that has a word of the question. */
  words: string
  /** The shop's name and address. */
  shop: string
  products: StoredCard[]
  /** What is said of a product. */
  lineOf: (card: StoredCard) => string
}

const AGREEMENT = anyOf(
  String.raw`evet|olur|olsun|tabii?|tamam(?:dır)?|elbette|peki|kabul|anlaştık|hay ?hay|uygun(?:dur)?|memnuniyetle`,
  String.raw`yes|yeah|sure|ok(?:ay)?|deal|agreed|of course|certainly|no problem`,
)

/** Deeds that no writer has done, and harm that only a person can rule out. */
const FOR_A_PERSON = anyOf(
  String.raw`(?:ayır|hazırla|yolla|gönder)d[ıi]k|sorun olmaz|zarar\p{L}* (?:vermez|yok|olmaz)|gönül rahatlığ\p{L}*`,
  String.raw`we(?:'ve| have)? (?:reserved|sent|packed|prepared)|(?:is|are|perfectly) safe|(?:no|not) harm\p{L}*`,
)

const IN_STOCK = anyOf(String.raw`var(?:dır)?(?! m[ıi])|mevcut\p{L}*|stokta`, 'in stock|available')
const SOLD_OUT = anyOf(
  String.raw`(?:tüken|kalmad|bitti|bitmiş)\p{L}*|yok\p{L}*`,
  'sold out|out of stock|no longer',
)
const DENIAL = new RegExp(
  `${SOLD_OUT.source}|${anyOf(String.raw`değil\p{L}*|\p{L}+m(?:[ıiuü]yo|[ae]z)\p{L}*`, "no|not|don't").source}`,
  'u',
)

const CLAUSE_END = /(?<=[.,;!?])\s+|\n/
const SENTENCE_END = /(?<=[.;!?])\s+|\n/

/**
 * What the shop says of the products that the first of these texts names, else of all. The second text is for what
 * a product is free of or good for, which nothing but words about that very product can prove.
 */
function toldOf(texts: string[], { words, shop, products, lineOf }: Told): [string, string] {
  const meant = texts.map((text) => cardsNamedIn(text, products)).find((named) => named.length > 0) ?? []
  const pieces = words.split(CLAUSE_END).map((piece) => {
    const named = cardsNamedIn(piece, products)
    return { piece, isGeneral: named.length === 0, isMeant: named.some((card) => meant.includes(card)) }
  })
  const saidOfMeant = [
    ...meant.map(lineOf),
    ...pieces.filter(({ isMeant }) => isMeant).map(({ piece }) => piece),
  ]
  const saidOfAll = pieces.filter(({ isGeneral }) => isGeneral).map(({ piece }) => piece)
  const told = meant.length > 0 ? [...saidOfMeant, ...saidOfAll] : [words, ...products.map(lineOf)]
  return [[...told, shop].join('\n'), saidOfMeant.join('\n')]
}

/**
 * "Var" is said of a product whose card shows it as in stock, and of anything else, such as "eve servis", where the shop
 * says so itself. "Yok" needs no less, nor a yes to "yapıyor musunuz".
 */
function knowsWhetherThereIs(
  clause: string,
  message: string,
  postTitle: string,
  { words, products }: Told,
): boolean {
  const [letters, asked] = [plainLetters(clause), plainLetters(message)]
  const isAsked = QUESTION.test(asked) && !PRICE.test(asked)
  const denies = isAsked && DENIAL.test(letters)
  if (!denies && !IN_STOCK.test(letters) && !(isAsked && AGREEMENT.test(letters))) return true

  const named = cardsNamedIn(clause, products)
  const meant = named.length > 0 ? named : cardsMeantBy(message, postTitle, products)
  if (meant.length > 0 || !isAsked)
    return meant.every((card) => (denies ? ['out'] : ['in', 'low']).includes(stockState(card)))
  const sources = words
    .split(SENTENCE_END)
    .filter((sentence) => DENIAL.test(plainLetters(sentence)) === denies)
    .map((reply) => ({ reply }))
  return findAnswer(sources, message, postTitle, products) !== undefined
}

/** Where the shop is, and when it is open around feasts, only the shop says. */
function knowsPlaceAndHours(
  reply: string,
  { customerMessage, customerName }: Inquiry,
  { words, shop }: Told,
): boolean {
  const asked = plainLetters(customerMessage)
  if (PLACE.test(asked) && unknownPlaceIn(reply, [words, shop, customerName].join('\n'))) return false
  const tellsHours = HOURS.test(asked) && inventionIn(reply, '') !== undefined
  return !tellsHours || daysToName(asked).every((day) => day.test(plainLetters(words)))
}

/** Nothing may be said that the shop did not, nor a customer's words be confirmed that it never said. */
export function isTrue(reply: string, inquiry: Inquiry, told: Told): boolean {
  const { customerMessage: message, customerName, productContext } = inquiry
  const { words, shop, products } = told
  const postTitle = productContext === NO_POST ? '' : productContext
  const letters = plainLetters(reply)
  const all = [words, shop, customerName, ...products.map(({ name }) => name)].join('\n')
  if (unwrittenIn(reply, all) || unknownNameIn(reply, all) || !knowsPlaceAndHours(reply, inquiry, told))
    return false
  if (guessesProduct(reply, message, postTitle, products)) return false

  const meant = cardsMeantBy(message, postTitle, products)
  const asksStock = STOCK.test(plainLetters(message))
  // Nobody but the shop knows whether there is this size.
  if (asksStock && meant.some((card) => isOtherSize(card, message))) return false
  const isSoldOut = asksStock && meant.some((card) => stockState(card) === 'out')
  if (FOR_A_PERSON.test(letters) || (isSoldOut && !SOLD_OUT.test(letters))) return false

  const toldBeside = (...texts: string[]) => toldOf([...texts, message, postTitle], told)
  const isKnown = (clause: string) =>
    inventionIn(clause, ...toldBeside(clause, reply)) === undefined &&
    knowsWhetherThereIs(clause, message, postTitle, told)
  if (!reply.split(CLAUSE_END).every(isKnown)) return false
  const statesNothing = inventionIn(reply, '') === undefined
  const mayConfirm = statesNothing || AGREEMENT.test(letters)
  return !mayConfirm || inventionIn(message, ...toldBeside()) === undefined
}
