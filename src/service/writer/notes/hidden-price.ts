import { anyOf, plainLetters } from '#locale/letters.ts'
import { NUMBER_WORD, NUMBERED, replacePlain } from '#service/words/number-words.ts'
import { DATE, PHONE } from '#service/writer/truth/figures.ts'
import { MONEY, UNIT } from '#shopdesk/products/split-name.ts'

// All patterns are for `plainLetters`.

const NUMBER = String.raw`(?<![\p{L}\d]|\d[.,])\d+(?:[.,]\d+)*`
/** Also an hour. */
const SMALL = String.raw`\d{1,2}(?:[.:]\d\d)?`
const CURRENCY = String.raw`(?:tl|₺|lira|dolar|euro|avro|[$€£])`
const ENDING = String.raw`(?:l[iu]k?|y?[ae]|[dt][ae]n?|d[iu]r)?(?!\p{L})`
const MEASURES = `(?:${[
  'gr?|gram|kg|kilo|lt?|litre|ml|cl|mm|cm|m|metre|inc|km|gb|tb|mah|w|watt|v|volt|ah|amper|ayar|derece',
  'saat(?! \\d)|dakika|dk|model|adet|tane|parca|sayfa|yaprak|hours?|minutes?|pieces?|inch(?:es)?',
].join('|')})`
const COUNTED = `(?:${[
  'numara|beden|yas|kisi|renk|cesit|kat|raf|goz|gun|hafta|ay|yil|sene|dilim|porsiyon|taksit',
  'people|years?|days?|weeks?|months?|colou?rs?|sizes?|slices?',
].join('|')})`

/** Not after a number with money behind it. */
const NO_MONEY = String.raw`(?![.,:]?\d| ?${CURRENCY}| (?:bin|milyon))`
/** Numbers that dial, date, measure, count or name something. */
const NO_PRICE = [
  String.raw`(?:https?:|www\.)\S+`,
  PHONE.source,
  DATE.source,
  String.raw`\d{4} ?'?[dt][ae]n (?:beri|bu yana)`,
  `% ?${NUMBER}|${NUMBER} ?%`,
  String.raw`(?<=(?:saat|sabah|aksam|oglen|gece) )${SMALL}(?: ?'?[dt][ae]n ${SMALL} ?'?y?[ae](?!\p{L}))?${NO_MONEY}|(?<!\d)\d{1,2}(?::\d\d|(?:[. ]\d\d)? ?'?[dt][ae](?!\p{L})| ?[ap]m(?!\p{L}))`,
  String.raw`\d{1,2}(?: ?- ?| ve | )\d{1,2} aras[iu]`,
  // "9-19", "39 to 44": hours, sizes or ages, unless money stands behind them. "90 dan 60 a" is a price that fell.
  String.raw`(?<![\d.,])${SMALL}(?: ?[-–] ?| to )${SMALL}${NO_MONEY}`,
  String.raw`${NUMBER}(?: ?x ?\d+)+|(?:${NUMBER}(?: ?[-–] ?| to ))?${NUMBER}(?: bin)? ?${MEASURES}${ENDING}|\d+ al \d+ ode|(?<!\d)\d{1,3}'?l[iu]k?(?!\p{L})`,
  // "12 kişilik", "2-8 yaş", "36 42 numara", "36 dan 40 a kadar numara". A price would have more digits.
  String.raw`(?<!\d)(?:\d{1,2}(?: ?- ?| ve | | ?'?[dt][ae]n ))?\d{1,2}(?: ?'?y?[ae] kadar| arasi)? ?${COUNTED}${ENDING}`,
  String.raw`(?<=(?:${NUMBERED}|no:|model|seri|seats|up to) )\d+${NO_MONEY}`,
  // "38 40 42 beden", "beden 36 dan 42 ye".
  String.raw`(?<!\d)(?:\d\d,? )+\d\d (?:beden|numara)|(?<=(?:beden|numara|sizes?) )\d{1,2}(?: ?'?[dt][ae]n \d{1,2} ?'?y?[ae](?!\p{L}))?(?![.,]?\d| ?${CURRENCY})`,
  String.raw`(?:kargo|teslimat|shipping|delivery)\p{L}*(?: \p{L}+)? ${NUMBER} ?${CURRENCY}`,
  String.raw`(?<![\d.,])\d${NO_MONEY}`,
].join('|')

const SPOKEN = String.raw`(?:(?:${NUMBER_WORD}) ?)+(?:${CURRENCY}|(?:yuz|bin)(?: (?:${NUMBER_WORD}))*)(?!\p{L})`
/** With the words that say nothing without it: "kilosu 450 liradan satıyoruz", "1400 tl kg". */
const PRICE = [
  `(?:${anyOf(UNIT, 'sadece|biz|only|for').source} )*`,
  String.raw`(?:[₺$€£] ?)?(?:${NUMBER}(?: (?:bin|milyon)(?!\p{L}))?|(?<!\p{L})${SPOKEN})(?: ?${CURRENCY}\p{L}*(?: (?:kg|kilo|metre|adet|tane)(?!\p{L}))?)?(?: ?'?${ENDING})?`,
  String.raw`(?: (?:diye|(?:al|sat|ver|ol|dus|in|basl|gel)\p{L}*(?:yo|[dt][iu])\p{L}*))?`,
].join('')

const FIGURE = new RegExp(`(?<other>${NO_PRICE})|(?<price>${PRICE})`, 'gu')

/** "1750", "1.750", "yedi yüz". */
const LARGE = /\d{3}|(?<!\p{L})(?:yuz|bin)(?!\p{L})/u
const isSmall = (price: string) => !LARGE.test(price) && !new RegExp(CURRENCY).test(price)

const pricesIn = (text: string) =>
  [...plainLetters(text).matchAll(FIGURE)].flatMap(({ groups }) => groups!.price ?? [])
export const tellsPrice = (text: string) => pricesIn(text).length > 0

/** Leaves no number that could be the price. Beside a large one, "36 dan 40 a kadar" and "20 jant" are none. */
export function withoutPrices(text: string): string {
  const hasLarge = pricesIn(text).some((price) => LARGE.test(price))
  return replacePlain(text, FIGURE, ({ groups, index, 0: { length } }) =>
    groups!.price && !(hasLarge && isSmall(groups!.price)) ? '' : text.slice(index, index + length),
  )
}

const IN_NAME = new RegExp(String.raw`[\s(–-]*${MONEY}(?:['’]\p{L}+)?\)?`, 'giu')

/** Other numbers belong to a product's name: "1850 TL 12'li kutu". */
export const withoutMoney = (name: string) => name.replace(IN_NAME, '').trim()
