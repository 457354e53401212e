import { PRODUCT_NAME_MAX } from '#composer/create/generation-input.ts'
import type { Locale } from '#core/config/locale.ts'
import { anyOf, capitalise, plainLetters } from '#locale/letters.ts'
import { findKind } from '#service/writer/own/find-kind.ts'
import { withoutSecrets } from '#service/writer/truth/told.ts'
import { apartFromCost } from './noun-endings.ts'
import { withAmountsInDigits, withoutCorrected } from './number-words.ts'
import { findPrice, sumsApart } from './said-price.ts'

/** What somebody said of a product, sorted but never reworded. Without one price all words stay together. */
interface SpokenProduct {
  name: string
  /** In lira, as digits; empty when no price was said. */
  amount: string
  /** With its own words: "250 TL", "kilosu 450 TL". */
  price: string
  details: string
}

const FILLERS =
  /^(?:(?:merhaba(?:lar)?|selam|arkadaslar|evet|sey|bugun|bu|(?:yeni )?gelen|firindan|dukkan\p{L}*a|magaza\p{L}*a|elimizde|hello|hi)(?: |$))+/u
const ARRIVAL = anyOf(
  '(?:yeni )?(?:geldi|indi)(?:ler)?|çıktı|satıyor(?:uz|um)|satışta|stokta|(?:yaptı|getirdi|hazırladı)[km]',
)
const SHORT_NAME_WORDS = 4
const LONG_NAME_WORDS = 6

const withoutFillers = (piece: string) => piece.slice(FILLERS.exec(plainLetters(piece))?.[0].length)

/** A transcript has no commas, so a long first piece ends at the noun that says what the thing is. */
function nameLength(words: string[], locale: Locale): number {
  if (words.length <= SHORT_NAME_WORDS) return words.length
  const isThing = (count: number) => findKind(words.slice(0, count).join(' '), locale) !== undefined
  // "Gelin buketi şakayık ve gülden": where things are counted up, the first is no part of the name.
  const goesOn = (count: number) =>
    (isThing(count + 1) && words[count + 1] !== 've') || /(?:s[ıiuü]|seti|takımı)$/.test(words[count] ?? '')
  const last = words.findIndex(
    (_, place) => isThing(place + 1) && (place + 1 === words.length || !goesOn(place + 1)),
  )
  if (last >= 0) return last + 1
  return words.length <= LONG_NAME_WORDS ? words.length : SHORT_NAME_WORDS
}

/** Before anything is sorted, what customers are not to read goes: "alışı 400 lira, bunu yazma" is no price. */
export function readSpoken(spoken: string, locale: Locale): SpokenProduct {
  const said = apartFromCost(spoken)
  const hasSecret = withoutSecrets(said) !== said
  // Beside a secret, a price in digits is told apart more surely.
  return sortSpoken(hasSecret ? withoutSecrets(withAmountsInDigits(said)) : said, locale)
}

function sortSpoken(spoken: string, locale: Locale): SpokenProduct {
  const { own, beside } = sumsApart(withoutCorrected(withAmountsInDigits(spoken)))
  const text = own.replace(/\s+/g, ' ').trim()
  const said = findPrice(text)
  if (said?.isOpen) {
    const { name } = sortSpoken(said.before || said.after, locale)
    return { name, amount: '', price: '', details: withoutFillers(spoken.replace(/\s+/g, ' ').trim()) }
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
  // "Fırından çıktı: su böreği" names the product last.
  const [head, tail] = before ? [before, after] : [after.replace(':', ''), '']
  const words = head.trim().split(' ')
  const length = nameLength(words, locale)

  return {
    name: capitalise(words.slice(0, length).join(' ').replace(/ var$/, ''), locale).slice(
      0,
      PRODUCT_NAME_MAX,
    ),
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
