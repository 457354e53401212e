import { anyOf, plainLetters } from '#locale/letters.ts'
import type { StoredCard } from '#service/products/cards.ts'
import { amountsIn } from '#service/writer/amounts.ts'
import { unwrittenIn } from '#service/writer/truth/chat-words.ts'
import { inventionIn } from '#service/writer/truth/invention.ts'
import { type Inquiry, NO_POST } from '#shopdesk/inbox/inbox.ts'
import { stockState } from '#shopdesk/products/product-card.ts'
import { isOtherSize } from './asked-size.ts'
import { HOURS, isAboutDelivery, PLACE, PRICE, QUESTION, STOCK } from './customer-words.ts'
import { daysToName } from './feasts.ts'
import { findAnswer, guessesProduct } from './fitting-rule.ts'
import { cardsMeantBy, cardsNamedIn } from './named-cards.ts'
import { ANY_DAY, keepsHours } from './told-hours.ts'
import { unknownWordIn } from './unknown-words.ts'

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
  `${SOLD_OUT.source}|${anyOf(String.raw`değil\p{L}*|\p{L}+m(?:[ıiuü]yo|[ae]z)\p{L}*`, "no(?! \\d)|not|don't").source}`,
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
  const isAsked = QUESTION.test(asked) && !PRICE.test(asked) && !PLACE.test(asked)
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

/** What is free in "Kargo 45 TL, 1.000 TL üzeri ücretsiz" is the delivery, also in an answer to who asks for that. */
const nameDelivery = (text: string) => text.replace(/(?<!\p{L})(?=ücretsiz|bedava)/giu, 'teslimat ')
const withFreeDelivery = (sentence: string) => (isAboutDelivery(sentence) ? nameDelivery(sentence) : sentence)

const FREE = anyOf(String.raw`(?:ücretsiz|bedava)\p{L}*|free`)

/** "1.000 TL üzeri kargo ücretsiz" promises more without its sum. */
function keepsConditions(reply: string, words: string): boolean {
  const isFree = (text: string) => FREE.test(plainLetters(text))
  const told = isFree(reply) ? words.split(CLAUSE_END).filter(isFree) : []
  const isKept = (piece: string) => inventionIn(amountsIn(piece).join(', '), reply) === undefined
  return told.length === 0 || told.some(isKept)
}

/** Around feasts, and on each day of the week, the shop is open when it says so. */
function knowsHours(reply: string, message: string, words: string): boolean {
  const tellsHours = inventionIn(reply, '') !== undefined
  const days = tellsHours ? daysToName(plainLetters(message)) : []
  return days.every((day) => day.test(plainLetters(words))) && keepsHours(reply, message, words)
}

/**
 * Nothing may be said that the shop did not, nor a customer's words be confirmed that it never said. Where nobody reads
 * it first, or where it tells the way, that holds for each word.
 */
export function isTrue(reply: string, inquiry: Inquiry, told: Told, isReadFirst: boolean): boolean {
  const { customerMessage: message, customerName, productContext } = inquiry
  const { words, shop, products, lineOf } = told
  const postTitle = productContext === NO_POST ? '' : productContext
  const [letters, asked] = [plainLetters(reply), plainLetters(message)]
  const all = [words, shop, customerName, message, postTitle, ...products.map(lineOf)].join('\n')
  if (unwrittenIn(reply, all)) return false
  if ((!isReadFirst || PLACE.test(asked)) && unknownWordIn(reply, `${all}\n${ANY_DAY}`)) return false
  if (HOURS.test(asked) && !knowsHours(reply, message, words)) return false
  if (!keepsConditions(reply, words) || guessesProduct(reply, message, postTitle, products)) return false

  const meant = cardsMeantBy(message, postTitle, products)
  const asksStock = STOCK.test(asked)
  // Nobody but the shop knows whether there is this size.
  if (asksStock && meant.some((card) => isOtherSize(card, message))) return false
  const isSoldOut = asksStock && meant.some((card) => stockState(card) === 'out')
  if (FOR_A_PERSON.test(letters) || (isSoldOut && !SOLD_OUT.test(letters))) return false

  const toldAtAll = {
    ...told,
    words: isAboutDelivery(message) ? words.split(SENTENCE_END).map(withFreeDelivery).join('\n') : words,
    shop: HOURS.test(asked) ? `${shop}\n${ANY_DAY}` : shop,
  }
  const toldBeside = (...texts: string[]) => toldOf([...texts, message, postTitle], toldAtAll)
  const isKnown = (clause: string) =>
    inventionIn(clause, ...toldBeside(clause, reply)) === undefined &&
    knowsWhetherThereIs(clause, message, postTitle, told)
  if (!(isAboutDelivery(message) ? nameDelivery(reply) : reply).split(CLAUSE_END).every(isKnown)) return false
  const statesNothing = inventionIn(reply, '') === undefined
  const mayConfirm = statesNothing || AGREEMENT.test(letters)
  return !mayConfirm || inventionIn(message, ...toldBeside()) === undefined
}
