import { withoutEnding, withoutGenitive } from './noun-endings.ts'
import { bareNumbersIn } from './number-words.ts'

/** A price with its own words. */
interface SaidPrice {
  /** Without the ending that the price gives a name: "domates" where "domatesin kilosu" was said. */
  before: string
  after: string
  /** In lira, as digits; empty for the price of several: "3 tanesi 100 TL". */
  amount: string
  /** "250 TL", "kilosu 450 TL". */
  words: string
}

export const UNIT =
  'tanesi|adedi|kilosu|gramı|litresi|dilimi|paketi|metresi|porsiyonu|çifti|kutusu|kasası|demeti|dalı|günlüğü|saati'
const PRICE = new RegExp(
  [
    String.raw`(?<![\p{L}\d.,])(?:(?:fiyatı?|price(?: is)?):? (?:d[ae] )?)?`,
    String.raw`(?:(?:(?<count>\d+|iki|üç|dört|beş|altı|on) )?(?<unit>${UNIT}) )?`,
    '(?:(?:sadece|yalnızca|artık|şimdi|only|now) )*',
    // With the verb that says nothing without it: "15 TL’ye veriyoruz".
    String.raw`(?<amount>\d+(?:[.,]\d+)*) TL(?:[’']\p{L}+(?<verb> (?!başl|değiş)\p{L}+[ıiuü]yor(?:uz)?(?!\p{L}))?)?`,
  ].join(''),
  'giu',
)
const NO_PRICE_BEFORE = /(?:kargo|teslimat|shipping|delivery)\S*(?: ücreti)? $/iu
const NO_PRICE_AFTER = /^ (?:üzeri|üstü|alt[ıi]|indirim)/iu
/** What begins at a price, or has just changed to it, costs something else too. */
const GOES_ON =
  /^ (?:ve )?(?:başl[aı]|itibaren|kadar|civar|düş[tü]|in(?:di|miş)|çıktı|oldu|yerine|starting)/iu

/**
 * Finds the one price of a text whose amounts are in digits. Where it names several, or one that changes, only the
 * speaker knows what costs how much: then there is no `price`, and `index` is where the first one stands.
 */
export function findPrice(text: string): { index: number; price?: SaidPrice } | undefined {
  const prices = [...text.matchAll(PRICE)].filter(
    ({ index, 0: said }) =>
      !NO_PRICE_BEFORE.test(text.slice(0, index)) && !NO_PRICE_AFTER.test(text.slice(index + said.length)),
  )
  const places = [...prices.map(({ index }) => index), ...bareNumbersIn(text).filter((index) => index > 0)]
  if (places.length === 0) return undefined
  const index = Math.min(...places)
  const [found] = prices
  if (!found || places.length > 1 || GOES_ON.test(text.slice(index + found[0].length))) return { index }
  const { count, unit, verb, amount = '' } = found.groups!
  const before = text.slice(0, index).trim()
  return {
    index,
    price: {
      before: unit ? withoutGenitive(before) : verb ? withoutEnding(before) : before,
      after: text.slice(index + found[0].length).trim(),
      amount: count ? '' : amount,
      words: [count, unit, amount, 'TL'].filter(Boolean).join(' '),
    },
  }
}
