import { anyOf, plainLetters } from '#locale/letters.ts'
import { readNumber } from '#locale/numbers.ts'
import { amountsIn } from '#service/writer/amounts.ts'
import { holdsKeyword, keywordsOf } from '#shopdesk/auto-replies/keyword-rule.ts'
import { cardLabel, type ProductCard, stockState } from '#shopdesk/products/product-card.ts'
import { patternOf, wordsIn } from './asked-thing.ts'
import { needsPerson } from './complaints.ts'
import {
  ASKING,
  BESIDE,
  DAYS_BESIDE,
  HOURS,
  isAboutDelivery,
  PLACE,
  PRICE,
  SHOP,
  STOCK,
} from './customer-words.ts'
import { feastsMeantBy } from './feasts.ts'
import { cardsMeantBy, cardsNamedIn, pieceReader } from './named-cards.ts'

// What may be answered by itself: a message of which each word stands in the rule, or on a card that agrees with it.
// Orders, worries and most complaints have words that no rule has, so no list needs to know them.

/** A saved reply, or the instruction by which the AI writes one, which has no keywords. */
export interface Source {
  keywords?: string
  reply: string
}

/** What is asked about, without the words that only ask. */
function askedWordsIn(text: string, beside = BESIDE): string[] {
  const letters = plainLetters(text)
  const isOfShop = PLACE.test(letters) || HOURS.test(letters)
  const things = isOfShop ? letters.replace(SHOP, ' ') : letters
  return wordsIn(things.replace(ASKING, ' ').replace(beside, ' '))
}

/** "Simit var mı? Kaç para?" is one question. */
function questionsIn(message: string): string[] {
  const questions: string[] = []
  for (const piece of message.split(/[;!?\n]|[.,](?!\d)|(?<!\p{L})(?:ve|bi(?:r )?de|and)(?!\p{L})/iu)) {
    const last = questions.at(-1)
    const isOther = last === undefined || [last, piece].every((text) => askedWordsIn(text).length > 0)
    if (isOther) questions.push(piece)
    else questions.splice(-1, 1, `${last}, ${piece}`)
  }
  return questions
}

const PRICE_TOLD = /(?<![\d.,:])\d[\d.,]*(?= ?(?:[-–] ?\d[\d.,]* ?)?(?:tl|lira|₺)|$)/g
const IN_STOCK = anyOf('var(?:dır)?|mevcut|stokta')

/** What a reply claims of prices and stock, piece by piece: "Simit 20, börek 90 TL". No card knows that of a delivery. */
function claimsIn(reply: string, cards: ProductCard[]) {
  const pieces = reply.split(/[!?\n]|[.,](?!\d)/).filter((piece) => !isAboutDelivery(piece))
  const hasPrices = pieces.flatMap(amountsIn).some((amount) => !amount.includes('%'))
  const read = pieceReader(reply, cards)
  return pieces.map(plainLetters).flatMap((piece) => {
    const prices = hasPrices ? (piece.match(PRICE_TOLD) ?? []).map((price) => readNumber(price) ?? 0) : []
    if (prices.length === 0 && !IN_STOCK.test(piece)) return []
    // "2.400 TL'den başlıyor" agrees with 2.800 TL.
    const most = /basl|itibaren|from/.test(piece) ? Infinity : Math.max(...prices)
    const isTold = (price: number) => price >= Math.min(...prices) && price <= most
    const agrees = ({ priceTl, discountPercent }: ProductCard) =>
      !priceTl ||
      prices.length === 0 ||
      isTold(priceTl) ||
      isTold(Math.round(priceTl * (1 - (discountPercent ?? 0) / 100)))
    // As a question, "defter kaplama" names no "defter".
    return { agrees, named: read(`${piece.replace(PRICE_TOLD, ' ')} ne kadar`).named }
  })
}

/** As in "baklavanın", "simitler" and "kargonuz", but neither "kargom" nor "baklavada". */
const ENDINGS = '(?:l[ae]r)?(?:[iu]?n[iu]z|[sy]?[iu])?(?:n?[iu]n?|y?[ae])?'
const isFormOf = (form: string, word: string, endings?: string) =>
  form.startsWith(word.slice(0, 2)) && new RegExp(`^${patternOf(word, endings)}$`, 'u').test(form)
const isIn = (words: string[], word: string) =>
  words.some((other) => isFormOf(word, other, ENDINGS) || isFormOf(other, word))

/** Whether a rule has a word for what is asked, whatever else that is about. Many type no Turkish letters. */
export function hasWordFor(message: string, { keywords = '' }: Source): boolean {
  const [letters, sought] = [plainLetters(message), plainLetters(keywords)]
  const hasSubject = [PLACE, HOURS].some((subject) => subject.test(letters) && subject.test(sought))
  return hasSubject || holdsKeyword(letters, keywordsOf({ keywords: sought }))
}

/** Whether a rule speaks of the price, place or hours that are asked for, and of a feast that is near. */
function tellsSubjects({ keywords, reply }: Source, letters: string): boolean {
  const rule = plainLetters(`${keywords ?? ''}, ${reply}`)
  const told = rule.replace(/\d ?(?:tl|lira|₺)/g, ' fiyat ').replace(/\d[.:]\d\d(?!\d)/g, ' acik ')
  // The AI takes a price from the card.
  const subjects = keywords === undefined ? [PLACE, HOURS] : [PLACE, HOURS, PRICE]
  const feasts = HOURS.test(letters) ? feastsMeantBy(letters) : []
  return [...subjects.filter((subject) => subject.test(letters)), ...feasts].every((each) => each.test(told))
}

function answers(source: Source, question: string, postTitle: string, cards: ProductCard[]): boolean {
  const { keywords, reply } = source
  const isSaved = keywords !== undefined
  const letters = plainLetters(question)
  const asksPrice = PRICE.test(letters)
  const wantsProduct = asksPrice || STOCK.test(letters)
  // "Fiyat?" asks for all that the post's title says.
  const titleWords = wordsIn(plainLetters(postTitle))
  const title =
    wantsProduct && askedWordsIn(question).every((word) => isIn(titleWords, word)) ? postTitle : ''
  if (isSaved && !hasWordFor(asksPrice ? `${question} ${title}` : question, source)) return false
  if (!tellsSubjects(source, letters)) return false

  const meant = cardsMeantBy(question, title, cards)
  const claims = isSaved ? claimsIn(reply, cards) : []
  const claimed = claims.flatMap(({ named }) => named)
  if ([...meant, ...claimed].some((card) => stockState(card) === 'out')) return false
  // "Hepsi 50 TL" names none, and is about all.
  if (!claims.every(({ named, agrees }) => (claimed.length > 0 ? named : meant).every(agrees))) return false

  const about = isSaved && claims.length === 0 ? cardsNamedIn(reply, cards) : claimed
  const agreeing = about.length > 0 ? meant.filter((card) => about.includes(card)) : meant
  if (claims.length > 0 && agreeing.length < meant.length) return false

  // What claims nothing may answer for any day, and under any post.
  const asked = askedWordsIn(question, claims.length > 0 ? BESIDE : DAYS_BESIDE)
  if (claims.length > 0 && title) asked.push(...titleWords)
  // Where nobody knows which product is meant, the price of one is no answer.
  const isOpen = wantsProduct && asked.length === 0 && cards.length > 1
  if (isOpen && claims.length === 1 && (claimed.length > 0 || !asksPrice)) return false

  const known = [keywords ?? '', reply.replace(/\d+/g, ' '), ...agreeing.map(cardLabel)]
  const words = wordsIn(plainLetters(known.join(' ')))
  return asked.every((word) => isIn(words, word))
}

/** The first that answers all that a message asks. */
export function findAnswer<S extends Source>(
  sources: S[],
  message: string,
  postTitle: string,
  cards: ProductCard[],
): S | undefined {
  if (needsPerson(message)) return undefined
  if (!message.includes('?') && plainLetters(message).search(ASKING) < 0) return undefined
  const questions = questionsIn(message)
  return sources.find((source) => questions.every((question) => answers(source, question, postTitle, cards)))
}
