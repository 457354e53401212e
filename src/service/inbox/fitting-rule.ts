import { anyOf, plainLetters, tidyLetters } from '#locale/letters.ts'
import { readNumber } from '#locale/numbers.ts'
import { LIRA, NUMBER } from '#locale/units.ts'
import { DURATION, TIME, withDaysNamed, withoutTimes } from '#service/velko/read-times.ts'
import { withFiguresInDigits } from '#service/words/number-words.ts'
import { amountsIn, pricesIn } from '#service/writer/amounts.ts'
import { isEnglish } from '#service/writer/own/is-english.ts'
import { holdsKeyword, keywordsOf } from '#shopdesk/auto-replies/keyword-rule.ts'
import { cardLabel, priceToPay, type ProductCard, stockState } from '#shopdesk/products/product-card.ts'
import { askedWordsIn, isAmount, isIn, isOnlyPart, piecesOf, wordsIn } from './asked-thing.ts'
import { kindsBeside } from './card-words.ts'
import { needsPerson } from './complaints.ts'
import { asks, HOURS, isGreeting, OF_DELIVERY, PLACE, PRICE, STOCK, WHEN } from './customer-words.ts'
import { daysToName } from './feasts.ts'
import { cardsMeantBy, cardsNamedIn, thingsIn } from './named-cards.ts'
import { namesGoods } from './said-by-shop.ts'

// What may be answered by itself: a message of which each word stands in the rule, or on a card that agrees with it.
// Orders, worries and most complaints have words that no rule has, so no list needs to know them.

/** Others wait while a price list is compared with thousands of cards. */
const MOST_COMPARED = 5

/** A saved reply, or the instruction by which the AI writes one, which has no keywords. */
export interface Source {
  keywords?: string
  reply: string
}

const PRICE_TOLD = new RegExp(String.raw`(?<![\d.,:])\d[\d.,]*(?= ?(?:[-–] ?\d[\d.,]* ?)?${LIRA}|$)`, 'g')
export const IN_STOCK = anyOf(String.raw`var(?:dır)?(?! m[ıi])|mevcut\p{L}*|stokta`, 'in stock|available')

/** What it claims of prices and stock, piece by piece: "Simit 20, börek 90 TL". No card knows that of a delivery. */
function claimsOf({ keywords, reply }: Source) {
  // The AI takes both from the cards.
  const told = keywords === undefined ? '' : plainLetters(withFiguresInDigits(reply))
  const ofShop = told.split(/[!?\n]|[.,](?!\d)/).filter((piece) => !OF_DELIVERY.test(piece))
  const hasPrices = ofShop.some((piece) => pricesIn(piece).length > 0)
  const percents = ofShop.flatMap(amountsIn).filter((amount) => amount.includes('%'))
  return ofShop
    .map((piece) => ({ piece, percents, prices: (hasPrices && piece.match(PRICE_TOLD)) || [] }))
    .filter(({ piece, prices }) => prices.length > 0 || IN_STOCK.test(piece))
}
type Claim = ReturnType<typeof claimsOf>[number]

/** "Bugün çeyrek 9.720 TL" is true on one day. That of a delivery is not meant: "Bugün sipariş ver, kargo 60 TL". */
export const tellsTodaysPrice = (reply: string): boolean =>
  reply
    .split(/[!?]|\.(?!\d)/)
    .filter((sentence) => /(?<!\p{L})(?:bugun|today)/u.test(plainLetters(sentence)))
    .some((sentence) => claimsOf({ keywords: '', reply: sentence }).some(({ prices }) => prices.length > 0))

function agreesWith(card: ProductCard, { piece, percents, prices }: Claim): boolean {
  if (!card.priceTl || prices.length === 0) return true
  const told = prices.map((price) => readNumber(price) ?? 0)
  // "2.400 TL'den başlıyor" agrees with 2.800 TL.
  const most = /basl|itibaren|from/.test(piece) ? Infinity : Math.max(...told)
  // "1.000 TL, %10 indirimli" may name the price before it.
  const isDiscountTold = percents.some((percent) => readNumber(percent) === card.discountPercent)
  const paid = priceToPay(card) ?? 0
  return [paid, Math.round(paid), isDiscountTold ? card.priceTl : paid].some(
    (price) => price >= Math.min(...told) && price <= most,
  )
}

/** As "bal" for "çam balı var mı", but not "pil" for "pili ne kadar sürer". Many type no Turkish letters. */
export function hasWordFor(message: string, { keywords = '' }: Source): boolean {
  const [letters, sought] = [tidyLetters(message), tidyLetters(keywords)]
  const hasSubject = [PLACE, HOURS].some((subject) => subject.test(letters) && subject.test(sought))
  const keys = keywordsOf({ keywords: sought })
  const isKey = (word: string, place: number) => isIn(keys, word) && (place > 0 || !/[iu]$/.test(word))
  return hasSubject || holdsKeyword(letters, keys) || askedWordsIn(letters).some(isKey)
}

const THIS = /(?<!\p{L})(?:bu(?:n\p{L}*)?|this|that|these|those)(?!\p{L})/u

/** What somebody asks in `plainLetters`, and the cards that they mean. */
function readQuestion(letters: string, postTitle: string, cards: ProductCard[]) {
  const asksPrice = PRICE.test(letters)
  const asked = askedWordsIn(letters)
  // "Fiyat?" asks for all that the post's title says.
  const titleWords = wordsIn(plainLetters(postTitle))
  const isOfPost = (asksPrice || STOCK.test(letters)) && asked.every((word) => isIn(titleWords, word))
  const title = isOfPost ? postTitle : ''
  const isOpen = isOfPost && !title && asked.length === 0
  const meant = cardsMeantBy(letters, title, cards)
  // Where a shop has one card or none, whoever names nothing gets what it says, unless they point at something.
  const hasChoice = cards.length > 1 || (!postTitle && THIS.test(letters))
  return { letters, asksPrice, isOpen, title, meant, isUnclear: hasChoice && meant.length === 0 }
}
type Question = ReturnType<typeof readQuestion>

/** "Halı yıkıyor musunuz", but neither "halıyı yıkıyor musunuz", which they have brought, nor "yıpranıyor mu". */
const ASKS_FOR_WORK = /^(?!.*(?:y|l[ae]r)[iu]\b).*yor musunuz/
/** All words of a source, as customers ask: "adresiniz", "yıkıyor musunuz", "fiyat" for a sum, "açık" for an hour. */
const subjectsOf = ({ keywords = '', reply }: Source, letters: string) =>
  withDaysNamed(`${keywords}, ${reply}`)
    .replace(new RegExp(`${NUMBER} ?${LIRA}`, 'g'), ' fiyat ')
    .replace(/\d[.:]\d\d(?!\d)/g, ' acik ')
    .replace(/m(?=[iu]z(?!\p{L}))/gu, 'n')
    .replace(/(?:[ae]?m)?([iu]yor)uz(?!\p{L})/gu, '$1')
    .replace(
      /(?<!\p{L})(\p{L}{2,}?)[ae]?m[ae](?!\p{L})/gu,
      ASKS_FOR_WORK.test(letters) ? '$& $1iyor $1uyor' : '$&',
    )
    .replace(/[dt][ae]yiz(?!\p{L})/gu, ' nerede')

/** A price, a guarantee and the shop's hours name times, too. */
const NOT_WHEN = anyOf(
  String.raw`${HOURS.source}|(?:kapalı|dayan|etki|garanti|kalıcı|özel|arayın|yazın)\p{L}*|\d+ ?${LIRA}|\d{3}`,
)
/** "Ne kadar sürer" is answered by a span alone, and "ne zaman" by any time. */
const saysWhen = (reply: string, letters: string) =>
  piecesOf(reply).some((piece) => {
    const isTime = !/ne kadar|kac /.test(letters) && withoutTimes(piece).rest !== piece
    return (isTime || DURATION.test(piece)) && !NOT_WHEN.test(piece)
  })

/** Whether a source has words for all that is asked. */
function tells(source: Source, { letters, asksPrice, title, meant }: Question): boolean {
  const { keywords, reply } = source
  if (keywords !== undefined && !hasWordFor(asksPrice ? `${letters} ${title}` : letters, source)) return false

  // The AI takes a price from the card.
  const subjects = keywords === undefined ? [PLACE, HOURS] : [PLACE, HOURS, PRICE]
  const days = HOURS.test(letters) ? daysToName(letters) : []
  const told = subjectsOf(source, letters)
  if (![...subjects.filter((each) => each.test(letters)), ...days].every((each) => each.test(told)))
    return false
  if (WHEN.test(letters) && !HOURS.test(letters) && !saysWhen(reply, letters)) return false
  // "Adresinizden alıyoruz" speaks of the customer's.
  if (PLACE.test(letters) && /(?:adres|konum)[iu]n[iu]z/.test(plainLetters(reply))) return false

  // What claims nothing may answer for any day and amount, and under any post.
  const isClaim = claimsOf(source).length > 0
  const isOfAll = asksPrice && !isClaim && !TIME.test(told)
  const asked = askedWordsIn(letters, !isClaim)
  if (isClaim) asked.push(...wordsIn(plainLetters(title)))
  const known = [keywords, told.replace(/\d+/g, ' '), ...meant.map(cardLabel)].join(' ')
  const words = wordsIn(plainLetters(known))
  return asked.every((word) => isIn(words, word) || (isOfAll && isAmount(word)))
}

/** What a source claims, and the cards that it claims it of. */
const readClaims = (source: Source, cards: ProductCard[]) =>
  claimsOf(source).map((claim) => {
    // As a question, "defter kaplama" names no "defter".
    const asked = `${claim.piece.replace(PRICE_TOLD, ' ')} ne kadar`
    const things = thingsIn(asked, cards)
    const thing = askedWordsIn(asked).some(namesGoods) ? things[0]?.thing : undefined
    return { claim, asked, thing, named: things.flatMap((each) => each.named) }
  })

/** The first card that costs something else than a saved reply says, which then goes to nobody by itself. */
export const cardAgainst = (source: Source, cards: ProductCard[]): ProductCard | undefined =>
  readClaims(source, cards).flatMap(({ claim, named }) => named.filter((card) => !agreesWith(card, claim)))[0]

const isSoldOut = (card: ProductCard) => stockState(card) === 'out'
/** Most price lists hold something that has sold out. It is missed only where it is all, or where stock is promised. */
const isMissed = (cards: ProductCard[], isStockTold: boolean): boolean =>
  cards.some(isSoldOut) && (isStockTold || cards.every(isSoldOut))

/** Whether what a source says of products is about those that are meant, and no card says otherwise. */
function isTrue(source: Source, question: Question, cards: ProductCard[]): boolean {
  const { letters, asksPrice, isOpen, title, meant, isUnclear } = question
  if (isMissed(meant, !asksPrice) || isOnlyPart(letters, source.reply)) return false
  if (source.keywords === undefined) return true

  const claims = readClaims(source, cards)
  const named = claims.length > 0 ? claims.flatMap((each) => each.named) : cardsNamedIn(source.reply, cards)
  const told = subjectsOf(source, letters)
  const words = wordsIn(told)
  const isTold = askedWordsIn(`${letters} ${title}`).every((word) => isIn(words, word))
  const isNamed = (card: ProductCard) => named.includes(card)
  // "Koltuk var mı" is answered by any of several, but neither "bu koltuk var mı" nor "diğer koltuklar var mı".
  const isChosen = asksPrice || /\b(?:bu|ne|hangi|diger|tum|hep(?:si)?)\b/.test(letters)
  const isAnyEnough = isTold && !isChosen && meant.some(isNamed)
  if (named.length > 0 && !meant.every(isNamed) && !isAnyEnough) return false
  // "Açık mavi kazak var mı" is no question for "her gün açığız", nor "çocuk kaskı var mı" for "oyun köşemiz var".
  const isElsewhere = claims.length > 0 ? claims.every(({ thing }) => thing) : HOURS.test(told)
  if (isElsewhere && meant[0] && !named[0] && !cardsNamedIn(source.reply, meant)[0]) return false
  if (claims.length === 0) return true
  // "Zeytin fidanımız var" tells nothing of a "limon fidanı", but "sıfır bisiklet var" does of a "dağ bisikleti".
  const name = [...new Set(meant.map(cardLabel))].join('. ')
  const isOfKind = (thing = '') => /[ıiuü] \w+(?<!l[ae]r[iu])m[iu]z$|[iu]$/.test(`${name} ${thing}`)
  const isOfOther = ({ asked, thing, named: [card] }: (typeof claims)[number]) =>
    !card || (isOfKind(thing) && kindsBeside({ name }, asked).some(namesGoods))
  if (meant[0] && named[0] && !isTold && claims.every(isOfOther)) return false

  // Where nobody knows which product is meant, only a price list is an answer.
  const priced = claims
    .filter(({ claim }) => claim.prices.length > 0)
    .map(({ thing, named: [card] }) => card ?? thing)
  if (isUnclear && (isOpen || named[0]) && !(asksPrice && new Set(priced).size > 1)) return false
  if (isMissed(named, !asksPrice || claims.some(({ claim }) => IN_STOCK.test(claim.piece)))) return false
  // "Hepsi 50 TL" names none, and is about all.
  return claims.every((each) => (named[0] ? each.named : meant).every((card) => agreesWith(card, each.claim)))
}

/**
 * The first that answers all that a message asks, in its language if there is one. A keyword alone asks for its rule, and
 * a greeting alone for nothing that the AI could tell.
 */
export function findAnswer<S extends Source>(
  sources: S[],
  message: string,
  postTitle: string,
  cards: ProductCard[],
): S | undefined {
  const things = needsPerson(message) ? [] : thingsIn(message, cards)
  // "Pizza nerede" asks for one that has not come, and "kursunuz nerede" for the shop.
  const isAwaited = things.some(({ piece, named }) => named[0] && /^(?!.*n[iu]z\b).*\bnere?de\b/.test(piece))
  if (things.length === 0 || (isAwaited && !postTitle)) return undefined
  // "Bu" stands before whatever answers a Story.
  const letters = tidyLetters(message).replace(/\bbu /g, '')
  const isCalled = ({ keywords }: Source) =>
    keywords !== undefined &&
    keywordsOf({ keywords: tidyLetters(keywords) }).some((word) => isGreeting(letters.replace(word, '')))
  const questions = things.map(({ piece }) => readQuestion(piece, postTitle, cards))
  const isForeign = ({ reply }: Source) => Number(isEnglish(reply) !== isEnglish(message))
  return sources
    .filter((source) => (asks(message) || isCalled(source)) && questions.every((each) => tells(source, each)))
    .toSorted((a, b) => isForeign(a) - isForeign(b))
    .slice(0, MOST_COMPARED)
    .find((source) => questions.every((question) => isTrue(source, question, cards)))
}
