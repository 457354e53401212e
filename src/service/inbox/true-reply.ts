import { WEEKDAYS } from '#locale/dates.ts'
import { plainLetters, tidyLetters } from '#locale/letters.ts'
import type { StoredCard } from '#service/products/cards.ts'
import { withDaysNamed } from '#service/velko/read-times.ts'
import { withFiguresInDigits } from '#service/words/number-words.ts'
import { isEnglish } from '#service/writer/own/is-english.ts'
import { unwrittenIn } from '#service/writer/truth/chat-words.ts'
import { inventionIn } from '#service/writer/truth/invention.ts'
import { type Inquiry, NO_POST } from '#shopdesk/inbox/inbox.ts'
import { stockState } from '#shopdesk/products/product-card.ts'
import { askedWordsIn } from './asked-thing.ts'
import { HOURS, HOURS_IN_ENGLISH, isAboutDelivery, PLACE, WHEN } from './customer-words.ts'
import { hoursIn } from './english-hours.ts'
import { IN_STOCK } from './fitting-rule.ts'
import { cardsMeantBy, cardsNamedIn } from './named-cards.ts'
import { ANSWER, isSaid } from './said-by-shop.ts'
import { compareWithTold, isAnswer } from './told-otherwise.ts'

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

/** At days, and at what is free, `isSaid` looks more closely. */
const FREE = /(?:ücretsiz|bedava)\p{L}*/giu
const CLOCK = /\d(?::\d\d| ?[ap]\.?m\b)/
const ANY_DAY = `${WEEKDAYS.tr.join(', ')}, pazar günü, yarın, açığız, kapalıyız`

const figuresIn = (text: string): string[] => withFiguresInDigits(text).match(/\d+(?:[.,]\d+)*/g) ?? []

/**
 * Nothing may be said that the shop did not, nor a price or stock that no card has. That holds for each word where nobody
 * reads it first, or where it says yes or no, the way, the hours or a figure that is not on the cards.
 */
export function isTrue(reply: string, inquiry: Inquiry, told: Told, isReadFirst: boolean): boolean {
  const { customerMessage: message, customerName, productContext } = inquiry
  const { words, shop, products, lineOf } = told
  const postTitle = productContext === NO_POST ? '' : productContext
  const [letters, asked] = [plainLetters(reply), tidyLetters(message)]
  const [named, meant] = [cardsNamedIn(reply, products), cardsMeantBy(message, postTitle, products)]
  // In English the products have other names.
  const isForeign = isReadFirst && isEnglish(reply)
  // No other card proves a figure: one of thirty costs what a delivery is said to.
  const proofs = isForeign ? products : named.length > 0 ? named : meant
  const facts = [shop, ...proofs.map(lineOf)].join('\n')
  if (unwrittenIn(reply, [words, facts, customerName, message, postTitle].join('\n'))) return false

  // What a product is free of or good for, only the shop tells.
  const known = `${words}\n${facts}\n${HOURS.test(asked) ? ANY_DAY : ''}`
  if (inventionIn(reply.replace(FREE, ''), known, isReadFirst ? `${words}\n${facts}` : '')) return false

  // Of the shop's words only the hours can be compared with English ones.
  const namesHours = HOURS_IN_ENGLISH.test(letters) || (isForeign && CLOCK.test(letters))
  const tellsHours = namesHours && !ANSWER.test(letters)
  const isOfOther = PLACE.test(asked) || WHEN.test(asked)
  if (isReadFirst && !isOfOther && (tellsHours || HOURS_IN_ENGLISH.test(asked))) {
    const [hours, ofShop] = [hoursIn(reply, message), isEnglish(words) ? hoursIn(words) : words]
    return /[\p{L}\d]/u.test(hours) && isSaid(hours, hoursIn(message), ofShop, [shop])
  }

  const isSerious =
    [PLACE, HOURS, WHEN].some((each) => each.test(asked)) ||
    (isForeign ? ANSWER.test(letters) : isAnswer(withDaysNamed(reply)))
  // Who asks "Bu ne kadar?" means a product that nobody knows, so only a list is an answer.
  const isOpen = meant.length === 0 && askedWordsIn(message).length === 0 && named.length === 1
  const sums = figuresIn(proofs.map(lineOf).join('\n'))
  const isOfCards = !isOpen && !isAboutDelivery(reply) && figuresIn(reply).every((sum) => sums.includes(sum))
  // Only a card that knows its stock tells that there is one.
  const ofStock = IN_STOCK.test(letters) ? proofs.filter((card) => stockState(card) !== 'none') : proofs
  const [firstName = ''] = customerName.split(' ')
  const nameless = reply.replace(firstName, '')
  const sources = [shop, ...ofStock.map(lineOf)]
  const compared = compareWithTold(nameless, message, words, sources)
  if (isReadFirst && !isSerious && (isForeign || isOfCards)) return !compared.isOpposed()
  return !isOpen && (isSaid(nameless, message, words, sources) || (isReadFirst && compared.isTold()))
}
