import { anyOf, plainLetters } from '#locale/letters.ts'
import { cardsNamedIn } from '#service/inbox/named-cards.ts'
import { withoutEnding } from '#service/words/noun-endings.ts'
import { replacePlain, withFiguresInDigits } from '#service/words/number-words.ts'
import { findPrice } from '#service/words/said-price.ts'
import { readStatement } from '#service/writer/own/statement.ts'
import type { ProductCard } from '#shopdesk/products/product-card.ts'
import { readFact } from '#shopdesk/products/typed-facts.ts'
import {
  DAY,
  DAY_SPAN,
  ONLY_THEN,
  readDaySpan,
  readWhen,
  REFUSED_DAY,
  type When,
  withDates,
  withoutTimes,
} from './read-times.ts'
import { namesThing, onlyCardFor, withoutName } from './spoken-names.ts'

export const SHARES_MAX = 7

/** What Velko was asked to do, whoever understood it. */
export interface Order {
  /** A product's name, or a message as it was said. Empty when neither was. */
  subject: string
  /** "Öğrenciye %10 indirim" and "1 Ocak Cuma kapalıyız" are no product. */
  isMessage?: boolean
  wantsCard: boolean
  discountPercent?: number
  /** On which alone it holds. */
  discountDays: string[]
  shares: (When & { caption?: string })[]
  wantsAd: boolean
  note?: When
  /** It is about several things, or has several discounts. */
  isSeveral: boolean
}

/** "Yaz" is also the summer, and "açma" a pastry, so these are verbs only behind what is written or opened. */
const VERBS = [
  'paylas|duyur|(?:haber )?ver|ekle|cik|hazirla|olustur|koy|uygula|kaydet|hatirlat|planla|yukle|at',
  String.raw`(?<=(?<!\p{L})(?:not|takvim|reklam|kart|kampanya|indirim|gonderi|post|metin|ardena|urun)\S* )(?:yap|yaz|ac|dus|al)`,
].join('|')
const ENDINGS = '(?:y?[ae]lim|s[ae]n[ae]|[aeiu]?r m[iu]s[iu]n|y?[iu]n|[iu]?yoruz|m[ae]k istiyorum)?'
const VERB = `(?:${VERBS})${ENDINGS}`
/** Velko takes nothing back, and must not read "indirimi kaldır" as a discount. */
const UNDO = `(?:kaldir|sil|durdur|bitir|iptal(?: et| ed)?)${ENDINGS}`
const NOT = `(?:${VERBS})m[ae](?:y[ae]lim|yin)?|istemiyorum|istemem|olmasin|(?<=(?:gerek|reklam|indirim|not)\\p{L}* )yok|${UNDO}`

const CLAUSE_END = new RegExp(
  `[,;.!?](?!\\d)|\\n| (?=(?:bunu|diye) )|(?<=(?<!\\p{L})(?:${VERB}|${NOT})) `,
  'gu',
)
const REFUSED = anyOf(NOT)
const SHARE = anyOf('paylas\\p{L}*|duyur\\p{L}*|(?:yeni )?gonderi\\p{L}*|post')
/** "Instagrama papatya koy", "çantayı cumaya planla", but not "indirim ekle". */
const PUT = anyOf(`(?<!(?:indirim|kampanya)\\p{L}* )(?:koy|at|yukle|ekle|planla)${ENDINGS}`)
const AD = anyOf('reklam\\p{L}*')
const NOTE = anyOf('takvim\\p{L}*|not|hatirlat\\p{L}*')
const CARD = anyOf(
  'ardena\\S*|(?:yeni )?urun(?:u|lere| olarak)? (?:ekle|kaydet|ac|olustur)|(?:urun )?kart(?:i|ini)?(?= )',
)
/** "%100 pamuk" is none. */
const DISCOUNT = /%\s?(\d{1,2})(?![.,]?\d)/
const BESIDE_COMMANDS =
  '(?:insta(?:gram)?|face(?:book)?)(?:[^\\p{L}\\s]?(?:y?[ae]|d[ae]))?|icin|velko|lutfen|merhaba|sadece|yalniz(?:ca)?|(?<!son )bir|ve|ama|d[ae]|sonra|hemen|simdi|bunu|onu|diye|olarak|ayrica|saat|yapip'
const COMMAND_WORDS = new RegExp(
  [anyOf(VERB, NOT, BESIDE_COMMANDS), SHARE, AD, NOTE, CARD].map(({ source }) => source).join('|'),
  'gu',
)
const OFFER_WORDS = /%\s?[\d.,]+(?:'?l[iu]k)?|(?<!\p{L})(?:indirim\p{L}*|kampanya\p{L}*|var)(?!\p{L})/gu

/** The pieces that are neither command nor time, price or discount. */
function thingsIn(said: string): string[] {
  const { rest } = withoutTimes(said)
  const price = findPrice(rest)
  // Of "simit 15 TL çay 10 TL" only the speaker knows what costs how much.
  const things = price ? `${price.before}, ${price.isOpen ? price.words : ''}, ${price.after}` : rest
  return [COMMAND_WORDS, OFFER_WORDS]
    .reduce((left, words) => replacePlain(left, words, () => ','), things)
    .split(/[;:!?\n]|[.,](?!\d)/)
    .map((piece) => piece.trim())
    .filter((piece) => /\p{L}{2}/u.test(piece))
}

const ENDS_IN_VERB = new RegExp(`(?<!\\p{L})(?:${VERB})$`, 'u')
const COMMAND_WORDS_MAX = 10
export const isCommand = (said: string) => ENDS_IN_VERB.test(plainLetters(said))

/** Of "Pazar kapalıyız yarın saat 9'da paylaş" two words are told. The rest is a command with a time of its own. */
function clauseOf(said: string) {
  const plain = plainLetters(said)
  const verb = plain.search(ENDS_IN_VERB)
  const words = said
    .slice(0, verb < 0 ? undefined : verb)
    .trimEnd()
    .split(' ')
  const places = verb < 0 ? [0] : [...words.keys()].slice(-COMMAND_WORDS_MAX)
  const saysNothing = (place: number) =>
    !/[\p{L}\d]/u.test(replacePlain(withoutTimes(words.slice(place).join(' ')).rest, COMMAND_WORDS, () => ''))
  const told = words.slice(0, places.find(saysNothing)).join(' ')
  return { said, plain, told, command: said.slice(told.length) }
}

const BESIDE_THE_ORDER = new RegExp(`^(?:(?:merhaba|velko|lutfen)[ ,]+)+|${REFUSED_DAY.source}`, 'gu')

type Clause = ReturnType<typeof clauseOf>

/** Without what is said not to be done. */
function clausesOf(order: string): Clause[] {
  const said = replacePlain(order, BESIDE_THE_ORDER, () => '')
  const clauses = replacePlain(said, CLAUSE_END, () => '\n').split('\n')
  return clauses
    .map((clause) => clauseOf(clause.replace(/^[\s:]+|\s+$/g, '')))
    .filter(({ plain }) => plain && !REFUSED.test(plain))
}

const isShare = ({ plain }: Clause) =>
  SHARE.test(plain) || (PUT.test(plain) && ![NOTE, AD, CARD].some((words) => words.test(plain)))
const isTask = (clause: Clause) => isShare(clause) || NOTE.test(clause.plain) || AD.test(clause.plain)

const DAYS_OF_DISCOUNT = new RegExp(`^.*${DAY.source}(?= %)`, 'u')

/**
 * The days on which alone a discount holds; none where it lasts. Where something is to be shared, a day is the post's,
 * unless it is said to be the only one or stands right before the discount: "yarın %20 indirimle paylaş".
 */
function readDiscountDays(said: string, today: string): string[] {
  const clauses = clausesOf(withFiguresInDigits(said))
  const spans = clauses.flatMap((clause) => {
    const { plain } = clause
    const isAlone = ONLY_THEN.test(plain) || (DISCOUNT.test(plain) ? !isTask(clause) : !clauses.some(isTask))
    return readDaySpan(isAlone ? plain : (DAYS_OF_DISCOUNT.exec(plain)?.[0] ?? ''), today)
  })
  return [...new Set(spans)]
}

/** Many get a discount that are no product. So only a card or a thing that we know does, where nobody else is named. */
function isForProduct(offer: string, name: string, cards: ProductCard[], named?: ProductCard): boolean {
  const offered = replacePlain(named ? withoutName(offer, named.name) : offer, DAY_SPAN, () => '')
  const things = thingsIn(offered)
  const [thing = name] = things
  if (withoutTimes(offered).isUnclear || things.length > (named ? 0 : 1)) return false
  const [noun = ''] = /\S+$/.exec(thing) ?? []
  return (
    Boolean(named ?? onlyCardFor(cards, thing)) ||
    (cardsNamedIn(noun, cards).length === 0 && namesThing(thing))
  )
}

/** "Cumartesi maç var erken gelin" is told, but whoever says "cumartesi simidi" names the day of the post. */
function isNews(lead: string, name: string, shares: Clause[], today: string): boolean {
  const isStated = readStatement(lead, '') === 'news'
  if (isStated || shares.length === 0) return isStated
  const namesDay = (text: string) => readWhen([text], today).some(({ day }) => day)
  const tellsDay = namesDay(lead) && shares.some(({ command }) => namesDay(command))
  return thingsIn(lead).length > 1 || (tellsDay && withoutEnding(name) === name)
}

/** Reads plain Turkish whose amounts are in digits. What is no order about a product is told as it was said. */
export function readOrder(order: string, today: string, cards: ProductCard[], named?: ProductCard): Order {
  const clauses = clausesOf(order)
  const shares = clauses.filter(isShare)
  const notes = clauses.filter(({ plain }) => NOTE.test(plain))
  const wantsAd = clauses.some(({ plain }) => AD.test(plain))
  const said = clauses.map((clause) => clause.said).join(', ')
  const told = clauses.flatMap((clause) => clause.told || []).join(', ')
  // "%70 kakaolu" is no discount.
  const isOffer = (text: string) => /indirim|kampanya|%\d+$/i.test(text) || ONLY_THEN.test(plainLetters(text))
  const offer = clauses.flatMap((clause) => (isOffer(clause.told) ? clause.told : [])).join(', ')
  const discountPercent = readFact('discountPercent', DISCOUNT.exec(offer)?.[1])
  const things = thingsIn(discountPercent ? replacePlain(said, DAY_SPAN, () => '') : said)
  const name = (discountPercent && named?.name) || (things[0] ?? '')
  const tellsNews = isNews(shares[0]?.told || told, name, shares, today)
  const isMessage = discountPercent ? !isForProduct(offer, name, cards, named) : tellsNews

  // Only its own time plans a message.
  const withoutCard = (text: string) => (named ? withoutName(text, named.name) : text)
  const whenIn = (clause: Clause) => (isMessage ? clause.command : withoutCard(clause.said))
  const loose = clauses.filter((clause) => !isTask(clause)).map(whenIn)
  const times = shares.flatMap((clause) => readWhen([whenIn(clause), loose.join(', ')], today))
  const timed = isMessage ? [] : clauses.filter((clause) => readWhen([clause.said], today).length > 0)
  const parts = clauses.filter((clause) => isTask(clause) || (timed.length > 1 && timed.includes(clause)))
  const subjects = parts.map((part) => withoutEnding(thingsIn(part.said)[0] ?? things[0] ?? ''))
  const isTold = shares.length > 0 || (isMessage && !wantsAd && notes.length === 0)
  const [noteAt] = readWhen([notes.map((note) => note.said).join(), said], today)
  const steps = {
    shares: times.length > 0 ? times.slice(0, SHARES_MAX) : isTold ? [{}] : [],
    wantsAd,
    note: notes.length > 0 ? { day: noteAt?.day, isOpen: !noteAt?.day && noteAt?.isOpen } : undefined,
    isSeveral: [subjects, order.match(new RegExp(DISCOUNT, 'g'))].some((each) => new Set(each).size > 1),
  }
  if (isMessage) {
    const message = /%(?!.*indirim)/i.test(offer) ? told.replace(/%\d+/, '$& indirim') : told
    const subject = withDates(tellsNews ? message : withoutEnding(message), today)
    return { ...steps, subject, isMessage, wantsCard: false, discountDays: [] }
  }
  return {
    ...steps,
    subject: plainLetters(said).includes(`${plainLetters(name)} icin`) ? name : withoutEnding(name),
    wantsCard: discountPercent !== undefined || clauses.some(({ plain }) => CARD.test(plain)),
    discountPercent,
    discountDays: discountPercent ? readDiscountDays(withoutCard(order), today) : [],
  }
}
