import { anyOf, plainLetters } from '#locale/letters.ts'
import { cardsNamedIn } from '#service/inbox/named-cards.ts'
import { withoutEnding } from '#service/words/noun-endings.ts'
import { replacePlain } from '#service/words/number-words.ts'
import { findPrice, sumsApart } from '#service/words/said-price.ts'
import { readStatement } from '#service/writer/own/statement.ts'
import type { ProductCard } from '#shopdesk/products/product-card.ts'
import { DAY, SPAN, readDaySpan, readWhen, type When, withDates, withoutTimes } from './read-times.ts'
import { isProduct, onlyCardFor, withoutName } from './spoken-names.ts'

export const SHARES_MAX = 7

/** What Velko was asked to do, whoever understood it. */
export interface Order {
  /** A product's name, or a message as it was said. Empty when neither was. */
  subject: string
  /** "Öğrenciye %10 indirim" and "1 Ocak Cuma kapalıyız" are no product. */
  isMessage: boolean
  /** Of the card that a message names. Its photo goes with it. */
  cardId?: string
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
  String.raw`(?<=(?<!\p{L})(?:not|takvim|reklam|kart|kampanya|indirim|gonderi|post|metin|ardena|urun|%)\S* )(?:yap|yaz|ac|dus|al)`,
  '(?<=(?:[sy][iu]z|[dt][iu]|var|yok|bedava|tl) )yaz(?= (?:paylas|bugun|yarin)|$)',
].join('|')
const ENDINGS = '(?:y?[ae]lim|s[ae]n[ae]|[aeiu]?r m[iu]s[iu]n|y?[iu]n|[iu]?yoruz|m[ae]k istiyorum)?'
const VERB = `(?:${VERBS})${ENDINGS}`
/** Velko takes nothing back, knows no earlier post, and must not read "indirimi kaldır" as a discount. */
const UNDO = `(?:kaldir|sil|durdur|bitir|iptal(?: et| ed)?)${ENDINGS}`
const NOT = `(?:${VERBS})(?<!hatirlat)m[ae](?:y[ae]lim|yin)?|istemiyorum|istemem|olmasin|(?:ne|dun) paylas\\p{L}*|(?:dunku|gecen \\S+) (?:gonderi|post)\\p{L}*|(?<=(?:gerek|reklam|indirim|not)\\p{L}* )yok|${UNDO}`

/** But not in "2. ürüne". */
const PAUSE = '[;!?\\n]|(?:,|(?<!(?<!\\d)\\d)\\.)(?!\\d)'
/** Where nobody types a comma: "konserimiz cumartesi, bugün paylaş". */
const UNTYPED_PAUSE = ` (?=(?:bugun|yarin|hemen|simdi)(?!\\p{L}))(?<!(?: ve| hem) )(?<=${DAY.source}.* )`
/** "Instagrama" is where to post, but "Instagram hesabımız" what is told. */
const PLATFORM = "(?:insta(?:gram)?|face(?:book)?|hikaye)'?(?:y?|[dt])[ae]"
const ASIDE = `^(?:(?:velko|lutfen|${PLATFORM})[ ,]+)+|${DAY.source} (?:degil|yerine)`
const CLAUSE_END = new RegExp(
  `${PAUSE}|${UNTYPED_PAUSE}|${ASIDE}| (?=(?:bunu|diye) )| (?<=(?<!\\p{L})(?:${VERB}|${NOT}) )`,
  'gu',
)
const REFUSED = anyOf(NOT)
const SHARE = anyOf('paylas\\p{L}*|duyur\\p{L}*|(?:yeni )?gonderi\\p{L}*|post|story\\S*')
/** "Instagrama papatya koy", "çantayı cumaya planla", but not "indirim ekle". */
const PUT = anyOf(`(?<!(?:indirim|kampanya)\\p{L}* )(?:koy|at|yukle|ekle|planla)${ENDINGS}`)
const AD = anyOf('reklam\\p{L}*')
const NOTE = anyOf('takvim\\p{L}*|not|hatirlat\\p{L}*')
const CARD = anyOf(
  'ardena\\S*|yeni urun|urun\\p{L}* (?:olarak )?(?:ekle|kaydet|ac)|(?:urun )?kart(?:i|ini)?(?= )',
)
/** "%100 pamuk" is none. */
const DISCOUNT = /%\s?([1-9]\d?)(?![.,]?\d)/
const BESIDE_COMMANDS =
  'insta(?:gram)?|face(?:book)?|icin|velko|lutfen|merhaba|bana|sadece|yalniz(?:ca)?|hem|tekrar|(?<!son )bir|(?<!\\p{L} )ve|ve(?! \\p{L})|ama|d[ae]|sonra|hemen|simdi|bunu|onu|diye|olarak|ayrica|yapip'
const COMMAND_WORDS = new RegExp(
  [anyOf(VERB, NOT, PLATFORM, BESIDE_COMMANDS), SHARE, AD, NOTE, CARD].map(({ source }) => source).join('|'),
  'gu',
)
const OFFER_WORDS = /%\s?[\d.,]+(?:'?l[iu]k)?|(?<!\p{L})(?:indirim\p{L}*|kampanya\p{L}*|var|olsun)(?!\p{L})/gu

export const withoutCommands = (said: string): string =>
  [COMMAND_WORDS, OFFER_WORDS].reduce((left, words) => replacePlain(left, words, () => ','), said)

/** The pieces that are neither command nor time, price or discount. */
function thingsIn(said: string): string[] {
  const { own } = sumsApart(withoutTimes(said).rest)
  const price = findPrice(own)
  // Of "simit 15 TL çay 10 TL" only the speaker knows what costs how much.
  const things = price ? `${price.before}, ${price.isOpen ? price.words : ''}, ${price.after}` : own
  return withoutCommands(things)
    .split(new RegExp(`:|${PAUSE}`))
    .map((piece) => piece.trim())
    .filter((piece) => /\p{L}{2}/u.test(piece))
}

const ENDS_IN_VERB = anyOf(`(?:${VERB})$`)
export const isCommand = (said: string) => ENDS_IN_VERB.test(plainLetters(said))

/** Of "Pazar kapalıyız yarın saat 9'da paylaş" two words are told. The rest is a command with a time of its own. */
function clauseOf(said: string) {
  const plain = plainLetters(said)
  const verb = plain.search(ENDS_IN_VERB)
  const words = (verb < 0 ? said : said.slice(0, verb).trimEnd()).split(' ')
  const places = verb < 0 ? [0] : [...words.keys()]
  const saysNothing = (place: number) =>
    !/[\p{L}\d]/u.test(replacePlain(withoutTimes(words.slice(place).join(' ')).rest, COMMAND_WORDS, () => ''))
  const told = words.slice(0, places.find(saysNothing)).join(' ')
  return { said, plain, told, command: said.slice(told.length) }
}

type Clause = ReturnType<typeof clauseOf>

/** Without what is said not to be done. */
function clausesOf(order: string): Clause[] {
  return replacePlain(order, CLAUSE_END, () => '\n')
    .split('\n')
    .map((clause) => clauseOf(clause.replace(/^[\s:]+|(?: ve)?(?<!\s)\s*$/g, '')))
    .filter(({ plain }) => plain && !REFUSED.test(plain))
}

const isShare = ({ plain }: Clause) =>
  SHARE.test(plain) || (PUT.test(plain) && ![NOTE, AD, CARD].some((words) => words.test(plain)))
const isTask = (clause: Clause) => isShare(clause) || NOTE.test(clause.plain) || AD.test(clause.plain)

/** What gets a discount, where that surely is one product. */
function productIn(said: string, name: string, cards: ProductCard[], card?: ProductCard): string | undefined {
  const beside = card ? withoutName(said, card.name) : said
  const rest = replacePlain(beside, SPAN, () => '')
  const [thing = name, other] = [...(card && beside !== said ? [card.name] : []), ...thingsIn(rest)]
  const isSure = !other && !withoutTimes(rest).isUnclear && isProduct(thing, cards)
  return isSure ? withoutEnding(thing) : undefined
}

/** Reads plain Turkish whose amounts are in digits. What is no order about a product is told as it was said. */
export function readOrder(said: string, today: string, cards: ProductCard[]): Order {
  // An offer "bu hafta" ends with it.
  const order = DISCOUNT.test(said) ? said.replace(/bu (hafta|ay)(?! ?son|\p{L})/iu, '$1 sonuna kadar') : said
  const clauses = clausesOf(order)
  const shares = clauses.filter(isShare)
  const notes = clauses.filter(({ plain }) => NOTE.test(plain))
  const hasTask = clauses.some(isTask)
  const told = clauses.flatMap((clause) => clause.told || (hasTask ? [] : clause.said)).join(', ')
  const [name = ''] = clauses.flatMap(({ said }) => thingsIn(said))
  const [card] = cardsNamedIn(order, cards)

  // "%70 kakaolu" is no discount.
  const percent = /indirim|kampanya|kadar|%\d+(?=,|$)/i.test(told) ? DISCOUNT.exec(told)?.[1] : undefined
  const isOffer = ({ plain }: Clause) =>
    percent !== undefined && (!hasTask || DISCOUNT.test(plain) || plain.search(SPAN) >= 0)
  const offers = clauses.filter(isOffer).map((clause) => clause.told || clause.said)
  const discounted = percent && productIn(offers.join(', '), name, cards, card)
  const lead = shares[0]?.told || told
  const isStated = /news|vacancy/.test(readStatement(lead, '') ?? '')
  const isTimed = (text: string) => readWhen([text], today).length > 0
  // "Cumartesi maç var erken gelin" is told, but whoever says "cumartesi simidi" names the day of the post.
  const isNews =
    thingsIn(lead).length > 1 || (isTimed(lead) && clauses.some(({ command }) => isTimed(command)))
  const isMessage = percent ? !discounted : isStated || (shares.length > 0 && isNews)

  // Only its own time plans a message. A day in a card's name tells none.
  const withoutCard = (text: string) => (card ? withoutName(text, card.name) : text)
  const whenIn = (clause: Clause) => (isMessage ? clause.command : withoutCard(clause.said))
  const loose = clauses.filter((clause) => !isTask(clause) && !isOffer(clause)).map(whenIn)
  const times = shares.flatMap((clause) => readWhen([whenIn(clause), loose.join(', ')], today))
  // Whoever closes at five today must not tell it at seven.
  const isToday = readWhen([told], today).some(({ day }) => day === today)
  const isTold = shares.length > 0 || (isMessage && !hasTask)
  const texts = [...notes, ...clauses].map(({ said }) => said)
  const [noteAt] = readWhen(texts, today)

  const isAboutOne = (clause: Clause) =>
    isTask(clause) || DISCOUNT.test(clause.plain) || (!isMessage && isTimed(clause.said))
  const subjects = clauses.filter(isAboutOne).map(({ said }) => withoutEnding(thingsIn(said)[0] ?? name))
  // "Kotu yarın hırkayı cuma paylaş" wants two posts. No typed comma stands behind a blank.
  const pieces = percent || isStated ? [] : withoutTimes(lead).rest.split(' ,')
  const apart = pieces.filter((thing) => isProduct(thing, cards))
  // "Botu 1650 TL, 38 numara kaldı" tells of the only boot. What gets a discount may be more than that.
  const isNamed = withoutCard(told) !== told
  const meant = isNamed ? card : percent ? undefined : onlyCardFor(cards, withoutEnding(name))
  const toldOfCard = isNamed || !meant ? told : told.replace(name, meant.name)
  const message = withDates(toldOfCard.replace(/%\d+(?!.*indirim)/i, '$& indirim'), today)
  return {
    subject: isMessage ? message : discounted || withoutEnding(name),
    isMessage,
    cardId: isMessage ? meant?.id : undefined,
    wantsCard: !isMessage && (percent !== undefined || clauses.some(({ plain }) => CARD.test(plain))),
    discountPercent: discounted ? Number(percent) : undefined,
    discountDays: discounted ? readDaySpan(withoutCard(offers.join(', ')), today) : [],
    shares: isTold && times.length === 0 ? [{ isOpen: isMessage && isToday }] : times.slice(0, SHARES_MAX),
    wantsAd: clauses.some(({ plain }) => AD.test(plain)),
    note: notes.length > 0 ? { day: noteAt?.day, isOpen: !noteAt?.day && noteAt?.isOpen } : undefined,
    isSeveral: [subjects, apart, order.match(new RegExp(DISCOUNT, 'g'))].some((all) => new Set(all).size > 1),
  }
}
