import { PRODUCT_NAME_MAX } from '#composer/create/generation-input.ts'
import type { Locale } from '#core/config/locale.ts'
import { anyOf, capitalise, plainLetters } from '#locale/letters.ts'
import { refuses } from '#service/writer/notes/sort-notes.ts'
import { findKind } from '#service/writer/own/find-kind.ts'
import { readStatement } from '#service/writer/own/statement.ts'
import { withoutSecrets } from '#service/writer/truth/told.ts'
import type { ProductCard } from '#shopdesk/products/product-card.ts'
import { apartFromCost, hasCase } from './noun-endings.ts'
import { NUMBER_WORD, withAmountsInDigits, withoutCorrected } from './number-words.ts'
import { findPrice, sumsApart } from './said-price.ts'
import { isStory, POINTED, toldThing } from './told-thing.ts'
import { hasVerb } from './verbs.ts'

/** What somebody said of a product, sorted but never reworded. Without one price all words stay together. */
interface SpokenProduct {
  /** Empty where it was told of, but not surely named. */
  name: string
  /** In lira, as digits; empty when no price was said. */
  amount: string
  /** With its own words: "250 TL", "kilosu 450 TL". */
  price: string
  details: string
  /** `details` are whole sentences, with the price in them. */
  isTold?: boolean
}

const GREETINGS = String.raw`merhaba(?:lar)?|selam(?:lar)?|(?:(?!bu |su )\p{L}+ )?arkadaslar|hanimlar|kizlar|beyler|dostlar|evet|sey|hello|hi`
const withoutStart = (words: string) => {
  const start = new RegExp(`^(?:(?:${words})(?:[,!]? |$))+`, 'u')
  return (piece: string) => piece.slice(start.exec(plainLetters(piece))?.[0].length)
}
const withoutGreeting = withoutStart(GREETINGS)
const withoutFillers = withoutStart(
  String.raw`${GREETINGS}|bugun|bu|(?:yeni |(?:gecen|bu) hafta )?gelen|firindan|dukkan\p{L}*a|magaza\p{L}*a|elimizde(?:ki)?(?: son)?`,
)
const ARRIVAL = anyOf(
  '(?:yeni )?(?:(?:geldi|indi)(?:ler)?|çıktı|(?:yaptı|getirdi|hazırladı)[km])|satıyor(?:uz|um)|satışta|stokta',
)
const IS_NUMBER = new RegExp(String.raw`^(?:\d\S*|${NUMBER_WORD})$`)
const SHORT_NAME_WORDS = 4
const LONG_NAME_WORDS = 6

/** A transcript has no commas, so a long first piece ends at the noun that says what the thing is. */
function nameLength(words: string[], locale: Locale): number {
  if (words.length <= SHORT_NAME_WORDS) return words.length
  const isThing = (count: number) => findKind(words.slice(0, count).join(' '), locale) !== undefined
  // "Gelin buketi şakayık ve gülden": where things are counted up, the first is no part of the name.
  const goesOn = (count: number) =>
    (isThing(count + 1) && words[count + 1] !== 've') || hasCase(words[count] ?? '')
  const last = words.findIndex(
    (_, place) => isThing(place + 1) && (place + 1 === words.length || !goesOn(place + 1)),
  )
  // "Tavla takımı ceviz" ends before what it is made of, though walnuts are known, too.
  const thing = toldThing(words.join(' '), []).split(' ')
  const isWhole = thing.every((word, place) => word && word === words[place])
  const next = words[thing.length] ?? ''
  if (
    isWhole &&
    next !== 've' &&
    (hasCase(thing.at(-1)!) || (last < 0 && IS_NUMBER.test(plainLetters(next))))
  )
    return last < 0 ? thing.length : Math.min(thing.length, last + 1)
  if (last >= 0) return last + 1
  return words.length <= LONG_NAME_WORDS ? words.length : SHORT_NAME_WORDS
}

/** Before anything is sorted, what customers are not to read goes: "alışı 400 lira, bunu yazma" is no price. */
export function readSpoken(spoken: string, locale: Locale, cards: ProductCard[] = []): SpokenProduct {
  const said = apartFromCost(spoken)
  if (withoutSecrets(said) === said) return sortSpoken(said, locale, cards)
  // Beside a secret, a price in digits is told apart more surely.
  const open = withoutSecrets(withAmountsInDigits(said))
  // What the rest is about may have stood in a story that is left out: "bu çizmeleri İzmir'den getirdik fermuarı yandan".
  const thing = refuses(plainLetters(said)) ? '' : toldThing(said, cards)
  const isLost = thing && !plainLetters(open).includes(plainLetters(thing).slice(0, -1))
  return sortSpoken(isLost ? `${thing}, ${open}` : open, locale, cards)
}

const asName = (thing: string, locale: Locale) => capitalise(thing, locale).slice(0, PRODUCT_NAME_MAX)

function sortSpoken(spoken: string, locale: Locale, cards: ProductCard[]): SpokenProduct {
  const inDigits = withAmountsInDigits(spoken)
  const whole = withoutCorrected(inDigits)
  const told = withoutGreeting(whole)
  const { own, beside } = sumsApart(whole)
  const text = own.replace(/\s+/g, ' ').trim()
  const said = findPrice(text)
  if (said?.isOpen) {
    const open = { amount: '', price: '', isTold: true }
    if (hasVerb(said.before)) return { ...open, name: asName(toldThing(told, cards), locale), details: told }
    const { name } = sortSpoken(said.before || said.after, locale, cards)
    const kept = whole === inDigits ? spoken : whole
    return { ...open, name, details: withoutFillers(kept.replace(/\s+/g, ' ').trim()) }
  }
  const { words: priceWords = '', amount = '' } = said ?? {}
  const rest = said ? [said.before, !amount && priceWords, said.after].filter(Boolean).join(', ') : text
  const pieces = rest.split(/[,.!?;](?!\d)|\n/).map((piece) => piece.trim())

  const start = pieces.findIndex(withoutFillers)
  const first = withoutFillers(pieces[start] ?? '')
  const arrival = ARRIVAL.exec(plainLetters(first))
  const [before, after] = arrival
    ? [first.slice(0, arrival.index), first.slice(arrival.index + arrival[0].length)]
    : [first, '']
  // A sentence would be torn by a name that is cut from it. Whoever says just "bu ceviz sehpa" has named it.
  const [verbBehindPrice = ''] = said?.after.split(' ') ?? []
  const isTold =
    hasVerb(`${before} ${verbBehindPrice}`) ||
    / kadar(?: |$)|[dt][ıiuü]ğ[ıiuü]m/.test(before) ||
    (arrival && before.split(' ').some(isStory)) ||
    (POINTED.test(pieces[start] ?? '') && toldThing(pieces[start]!, []) !== before.trim())
  if (isTold) {
    const found = toldThing(told, cards)
    // Without a price it may be news of anything, so only a thing that is known names it.
    const isSure =
      said || POINTED.test(told) || findKind(found, locale) || cards.some(({ name }) => name === found)
    const thing = isSure ? found : ''
    // "Pazartesi yeni yerimize taşınıyoruz" stands in the name's place.
    const isNews = !thing && !said && told.length <= PRODUCT_NAME_MAX && readStatement(told, '')
    if (isNews) return { name: asName(told, locale), amount: '', price: '', details: '' }
    return { name: asName(thing, locale), amount, price: amount && priceWords, details: told, isTold: true }
  }
  // "Fırından çıktı: su böreği" names the product last.
  const [head, tail] = before ? [before, after] : [after.replace(':', ''), '']
  const words = head.trim().split(' ')
  const cut = nameLength(words, locale)
  // "Bot 28 numara" and "tulum 6-9 ay": a number goes with its next word.
  const length = cut + words.slice(cut - 1).findIndex((word) => !IS_NUMBER.test(plainLetters(word)))

  return {
    name: asName(words.slice(0, length).join(' ').replace(/ var$/, ''), locale),
    amount,
    price: amount && priceWords,
    details: [
      words.slice(length).join(' ').replace(/^var$/, ''),
      tail.trim(),
      ...(start < 0 ? [] : pieces.slice(start + 1)),
      ...beside,
    ]
      .filter(Boolean)
      .join(', '),
  }
}
