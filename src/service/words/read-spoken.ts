import { PRODUCT_NAME_MAX } from '#composer/create/generation-input.ts'
import type { Locale } from '#core/config/locale.ts'
import { anyOf, capitalise, plainLetters } from '#locale/letters.ts'
import { findKind } from '#service/writer/own/find-kind.ts'
import { NUMBER_WORD, withAmountsInDigits, withoutCorrected } from './number-words.ts'

/** What somebody said of a product, sorted but never reworded. */
interface SpokenProduct {
  name: string
  /** In lira, as digits; empty when no price was said. */
  amount: string
  /** With its own words: "250 TL", "kilosu 450 TL". */
  price: string
  details: string
}

const UNIT = 'tanesi|adedi|kilosu|dilimi|paketi|metresi|porsiyonu|çifti|kutusu|dalı'
const PRICE = new RegExp(
  String.raw`(?<![\p{L}\d.,])(?:(?:fiyatı?|price(?: is)?):? (?:d[ae] )?)?(?:(${UNIT}) )?(?:sadece |yalnızca |only )?(\d+(?:[.,]\d+)*) TL`,
  'giu',
)
/** "Dilimi 85" names a price too, though nobody said "lira", and so does the last number after another price. */
const BARE_PRICE = new RegExp(
  String.raw`(?<!\p{L})(?:${UNIT}|boyu?|alana) \d+(?![\d.,]*\d| TL)|(?<= TL .*)(?<![\d.,])\d{2,}$`,
  'giu',
)
/** "Dört yüz", but not "iki yüz gram". For plain letters. */
const BARE_WORDS = new RegExp(
  String.raw`(?<!\p{L})(?:(?:${NUMBER_WORD}) )+(?:yuz|bin)(?: (?:${NUMBER_WORD}))*(?!\p{L})(?! (?:gr|kilo|kg|ml|lt|litre|ade[dt]|tane|parca|metre|cm|${NUMBER_WORD}))`,
  'gu',
)
/** What a price is for, after the name: "simit büyük boy". */
const VARIANT = new RegExp(
  `(?:^| )(?:büyük|küçük|orta|yarım|bütün|tek|çift|iki|üç|\\d+|${UNIT})(?: |$).*`,
  'iu',
)
const NO_PRICE_BEFORE = /(?:kargo|teslimat|shipping|delivery)\S*(?: ücreti)? $/iu
const NO_PRICE_AFTER = /^ (?:üzeri|üstü|indirim)/iu
/** "3 tanesi 100 TL" is the price of three, and is told as it was said. */
const PRICE_OF_SEVERAL =
  /(?<![\p{L}\d])(?:\d+|iki|üç|dört|beş|altı|on) (?:tanesi|adedi|paketi|kilosu) \d+(?:[.,]\d+)* TL/iu
const FILLERS =
  /^(?:(?:merhaba(?:lar)?|selam|arkadaslar|evet|sey|bugun|bu|(?:yeni )?gelen|firindan|dukkan\p{L}*a|magaza\p{L}*a|elimizde|hello|hi)(?: |$))+/u
const ARRIVAL = anyOf('(?:yeni )?geldi(?:ler)?|çıktı|satıyoruz|satışta|stokta|yaptık|getirdik|hazırladık')
const SHORT_NAME_WORDS = 4
const LONG_NAME_WORDS = 6

const withoutFillers = (piece: string) => piece.slice(FILLERS.exec(plainLetters(piece))?.[0].length)

function pricesIn(text: string): RegExpExecArray[] {
  return [...text.matchAll(PRICE)].filter(
    ({ index, 0: said }) =>
      !NO_PRICE_BEFORE.test(text.slice(0, index)) && !NO_PRICE_AFTER.test(text.slice(index + said.length)),
  )
}

/** A transcript has no commas, so a long first piece ends at the noun that says what the thing is. */
function nameLength(words: string[], locale: Locale): number {
  if (words.length <= SHORT_NAME_WORDS) return words.length
  const isThing = (count: number) => findKind(words.slice(0, count).join(' '), locale) !== undefined
  const goesOn = (count: number) => isThing(count + 1) || /(?:s[ıiuü]|seti|takımı)$/.test(words[count] ?? '')
  const last = words.findIndex(
    (_, place) => isThing(place + 1) && (place + 1 === words.length || !goesOn(place + 1)),
  )
  if (last >= 0) return last + 1
  return words.length <= LONG_NAME_WORDS ? words.length : SHORT_NAME_WORDS
}

/** Only the speaker knows which of several prices is whose, so that the words stay as they were said. */
function asSaid(spoken: string, beforePrice: string, locale: Locale): SpokenProduct {
  const { name } = readSpoken(beforePrice.replace(VARIANT, '') || beforePrice, locale)
  return { name, amount: '', price: '', details: withoutFillers(spoken.replace(/\s+/g, ' ').trim()) }
}

export function readSpoken(spoken: string, locale: Locale): SpokenProduct {
  const text = withoutCorrected(withAmountsInDigits(spoken))
  const prices = pricesIn(text)
  const places = [...prices, ...text.matchAll(BARE_PRICE)].map(({ index }) => index)
  const inWords = [...plainLetters(text).matchAll(BARE_WORDS)].map(({ index }) => index)
  places.push(...inWords)
  if (places.length > 1 || inWords.length > 0)
    return asSaid(spoken, text.slice(0, Math.min(...places)).trim(), locale)
  const several = PRICE_OF_SEVERAL.exec(text)
  const found = several ?? prices[0]
  const rest = found
    ? [text.slice(0, found.index), several?.[0], text.slice(found.index + found[0].length)].join(', ')
    : text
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

  const [, per, amount = ''] = found ?? []
  return {
    name: capitalise(words.slice(0, length).join(' ').replace(/ var$/, ''), locale).slice(
      0,
      PRODUCT_NAME_MAX,
    ),
    amount,
    price: amount && [per, amount, 'TL'].filter(Boolean).join(' '),
    details: [
      words.slice(length).join(' ').replace(/^var$/, ''),
      tail.trim(),
      ...(start < 0 ? [] : pieces.slice(start + 1)),
    ]
      .filter(Boolean)
      .join(', '),
  }
}
