import { SOLD_BY } from '#locale/units.ts'
import { withoutEnding, withoutGenitive } from './noun-endings.ts'
import { bareNumbersIn, NUMBERED } from './number-words.ts'

/** What a text says of a price. */
interface SaidPrice {
  /** Without the ending that the price gives a name: "domates" where "domatesin kilosu" was said. */
  before: string
  /** "250 TL", "kilosu 450 TL", "900 TL’den 700 TL’ye düştü". */
  words: string
  after: string
  /** In lira, as digits. Empty where there is no one price for one thing. */
  amount: string
  /** Several prices were said, or one that begins or changes. Only the speaker knows what costs how much. */
  isOpen: boolean
}

const UNIT = `${SOLD_BY}s?[ıiuü]`
const PRICE = new RegExp(
  [
    String.raw`(?<![\p{L}\d.,])(?:(?:(?:satış )?fiyatı?|satışı|price(?: is)?):? (?:d[ae] )?)?`,
    String.raw`(?:(?:(?<count>\d+|yarım|iki|üç|dört|beş|altı|on) )?(?<unit>${UNIT})(?:n[ıiuü])? )?`,
    '(?:(?:sadece|yalnızca|artık|şimdi|only|now) )*',
    // With the verb that says nothing without it: "15 TL’ye veriyoruz".
    String.raw`(?<amount>\d+(?:[.,]\d+)*) TL(?:[’']\p{L}+(?<verb> (?!başl|değiş)\p{L}+[ıiuü]yor(?:uz)?(?!\p{L}))?)?`,
  ].join(''),
  'giu',
)
const NO_PRICE_BEFORE = /(?:kargo|teslimat|shipping|delivery)\S*(?: ücreti)? $/iu
const NO_PRICE_AFTER = /^ (?:ve )?(?:üzeri|üstü|alt[ıi]|indirim)/iu
/** Directly behind a price: "1500 TL’den başlıyor". */
const GOES_ON =
  /^ (?:ve )?(?:başl[aı]|itibaren|kadar|civar|aşağı|geril|düş[tü]|in(?:di|miş)|çıktı|oldu|yerine)\p{L}*/iu
/** "En az 1000 TL", "from 850 TL". */
const NOT_EXACT = / (?:en (?:az|çok|fazla)|yaklaşık|ortalama|from|at least|up to|about|around)$/iu
/** What one of several prices is for, after the name: "simit büyük boy", but not "iphone on üç kılıfı". */
const VARIANT = new RegExp(
  `(?<!(?:^| )(?:on|${NUMBERED}))(?:^| )(?:büyü[kğ]ü?|küçü[kğ]ü?|orta(?:sı)?|yarım|bütün|tek|çift|iki|üç|\\d+|${UNIT})(?: |$).*`,
  'iu',
)

/** Reads a text whose amounts are in digits. */
export function findPrice(text: string): SaidPrice | undefined {
  const inLira = [...text.matchAll(PRICE)].filter(
    ({ index, 0: said }) =>
      !NO_PRICE_BEFORE.test(text.slice(0, index)) && !NO_PRICE_AFTER.test(text.slice(index + said.length)),
  )
  const prices = [...inLira, ...bareNumbersIn(text).filter(({ index }) => index > 0)]
  const [found] = prices
  if (!found) return undefined
  const start = Math.min(...prices.map(({ index }) => index))
  const lastEnd = Math.max(...prices.map(({ index, 0: said }) => index + said.length))
  const [goesOn = ''] = GOES_ON.exec(text.slice(lastEnd)) ?? []
  const end = lastEnd + goesOn.length
  const { count, unit, verb, amount } = found.groups!
  const spoken = text.slice(0, start).trim()
  const isOpen = !amount || prices.length > 1 || goesOn !== '' || NOT_EXACT.test(spoken)
  const withoutVariant = isOpen ? spoken.replace(NOT_EXACT, '').replace(VARIANT, '') : ''
  const name = /\p{L}/u.test(withoutVariant) ? withoutVariant : spoken
  return {
    before: unit ? withoutGenitive(name) : verb ? withoutEnding(name) : name,
    words: isOpen
      ? text.slice(name.length, end).trim()
      : [count, unit, amount, 'TL'].filter(Boolean).join(' '),
    after: text.slice(end).trim(),
    amount: isOpen || count ? '' : amount!,
    isOpen,
  }
}
