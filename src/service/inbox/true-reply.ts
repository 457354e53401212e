import { anyOf, plainLetters } from '#locale/letters.ts'
import type { StoredCard } from '#service/products/cards.ts'
import { amountsIn } from '#service/writer/amounts.ts'
import { isEnglish } from '#service/writer/own/is-english.ts'
import { unwrittenIn } from '#service/writer/truth/chat-words.ts'
import { inventionIn } from '#service/writer/truth/invention.ts'
import { type Inquiry, NO_POST } from '#shopdesk/inbox/inbox.ts'
import { stockState } from '#shopdesk/products/product-card.ts'
import { HOURS, isAboutDelivery, PLACE, PRICE, QUESTION } from './customer-words.ts'
import { daysToName } from './feasts.ts'
import { agreesWithCards, asksJustFor, findAnswer, IN_STOCK } from './fitting-rule.ts'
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

const DENIAL = anyOf(
  String.raw`(?:tüken|kalmad|bitti|bitmiş|yok|değil)\p{L}*|\p{L}+m(?:[ıiuü]yo|[ae]z)\p{L}*`,
  "sold out|out of stock|no(?! \\d)|not|don't",
)

const SENTENCE_END = /(?<=[.;!?])\s+|\n/

/**
 * "Var" is said of a product whose card shows it as in stock, and of anything else, such as "eve servis", where the shop
 * says so itself. "Yok" needs no less, nor a yes to "yapıyor musunuz".
 */
function knowsWhetherThereIs(
  reply: string,
  message: string,
  postTitle: string,
  meant: StoredCard[],
  { words, products }: Told,
): boolean {
  const [letters, asked] = [plainLetters(reply), plainLetters(message)]
  const isAsked = QUESTION.test(asked) && !PRICE.test(asked) && !PLACE.test(asked)
  const denies = isAsked && DENIAL.test(letters)
  if (!denies && !IN_STOCK.test(letters) && !(isAsked && AGREEMENT.test(letters))) return true

  if (meant.length > 0 || !isAsked) {
    // Who asks what size M costs is not told that there is one.
    const question = `${message} var mı`
    const states = denies ? ['out'] : ['in', 'low']
    return meant.every((card) => asksJustFor(card, question) && states.includes(stockState(card)))
  }
  const sources = words
    .split(SENTENCE_END)
    .filter((sentence) => DENIAL.test(plainLetters(sentence)) === denies)
    .map((sentence) => ({ reply: sentence }))
  return findAnswer(sources, message, postTitle, products) !== undefined
}

const FREE = anyOf(String.raw`(?:ücretsiz|bedava)\p{L}*|free`)

/** What is free in "Kargo 45 TL, 1.000 TL üzeri ücretsiz" is the delivery, also in an answer to who asks for that. */
const nameDelivery = (text: string) => text.replace(/(?<!\p{L})(?=ücretsiz|bedava)/giu, 'teslimat ')

/** "1.000 TL üzeri kargo ücretsiz" promises more without its sum. */
function keepsConditions(reply: string, words: string): boolean {
  const isFree = (text: string) => FREE.test(plainLetters(text))
  const told = isFree(reply) ? words.split(/(?<=[.,;!?])\s+|\n/).filter(isFree) : []
  const isKept = (piece: string) => inventionIn(amountsIn(piece).join(', '), reply) === undefined
  return told.length === 0 || told.some(isKept)
}

/** Around feasts, and on each day of the week, the shop is open when it says so. Only Turkish is understood. */
const knowsHours = (reply: string, message: string, words: string): boolean =>
  !isEnglish(reply) &&
  daysToName(plainLetters(message)).every((day) => day.test(plainLetters(words))) &&
  keepsHours(reply, message, words)

/**
 * Nothing may be said that the shop did not, nor a price or stock that no card has. Where nobody reads it first, or where
 * it tells the way, that holds for each word.
 */
export function isTrue(reply: string, inquiry: Inquiry, told: Told, isReadFirst: boolean): boolean {
  const { customerMessage: message, customerName, productContext } = inquiry
  const { words, shop, products, lineOf } = told
  const postTitle = productContext === NO_POST ? '' : productContext
  const [letters, asked] = [plainLetters(reply), plainLetters(message)]
  const named = cardsNamedIn(reply, products)
  const meant = named.length > 0 ? named : cardsMeantBy(message, postTitle, products)
  // No other card proves a figure: one of thirty costs what a delivery is said to. In English they have other names.
  const proofs = isReadFirst && isEnglish(reply) ? products : meant
  const facts = [shop, ...proofs.map(lineOf)].join('\n')
  const all = [words, facts, customerName, message, postTitle].join('\n')
  if (unwrittenIn(reply, all) || FOR_A_PERSON.test(letters)) return false

  const ofDelivery = words.split(SENTENCE_END).filter(isAboutDelivery).map(nameDelivery)
  const known = [words, ...ofDelivery, facts, HOURS.test(asked) ? ANY_DAY : ''].join('\n')
  const said = isAboutDelivery(message) ? nameDelivery(reply) : reply
  // A yes says what the question does. What a product is free of or good for, only the shop tells.
  const stated = AGREEMENT.test(letters) ? `${said}\n${message}` : said
  if (inventionIn(stated, known, '')) return false
  if (!agreesWithCards(reply, message, postTitle, products)) return false
  if ((!isReadFirst || PLACE.test(asked)) && unknownWordIn(reply, `${all}\n${ANY_DAY}`)) return false
  if (HOURS.test(asked) && !knowsHours(reply, message, words)) return false
  return keepsConditions(reply, words) && knowsWhetherThereIs(reply, message, postTitle, meant, told)
}
