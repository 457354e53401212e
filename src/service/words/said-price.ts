import { DELIVERY_WORDS, LIRA, MONEY, NUMBER, SOLD_BY } from '#locale/units.ts'
import { wordsBeside } from '#service/inbox/card-words.ts'
import type { ProductCard } from '#shopdesk/products/product-card.ts'
import { withoutCase, withoutGenitive } from './noun-endings.ts'
import { bareNumbersIn, NOT_OF_PRICE, NUMBERED, replacePlain } from './number-words.ts'

// The patterns of `sumsApart` are for `plainLetters`.

const SUM = `(?:${MONEY}|${NUMBER})`
const DEPOSIT = 'kapora|kaparo|depozito|pesinat|on odeme|deposit'
const CARRIED = 'nakliye|tasima|hamaliye|(?:adrese|eve|paket) (?:servis|teslim)'
/** "Çelenk nakliye 200 TL", but whoever sells just that says "piyano nakliyesi" or "asansörlü nakliye". */
const CARRIED_TO_BUYER = String.raw`(?<=[iu]n |\p{L}{2}(?<!l[iu]|eve|ici|arasi) (?!\p{L}+si ))(?:${CARRIED})`
const FEE = String.raw`${CARRIED_TO_BUYER}|${DELIVERY_WORDS}|${DEPOSIT}|(?:\d+ )?taksit|minimum siparis`
/** Sold by a fitter, and something beside what others sell: "dolap 8000 TL, montajı 500 TL". */
const EXTRA = `montaj|kurulum|${CARRIED}|servis|iscilik|vazo|ek yatak|hediye ceki`
/** "Kargosu" and "kurye ücreti", but neither "taksitli" nor "vazosuz", which are other kinds of the product. */
const NAMED = String.raw`(?!\p{L}*(?:l[iu]|s[iu]z) )\p{L}*(?: (?:ucreti|bedeli|parasi|fiyati|farki|olarak|ayda|of|is))*:?`
/** Whoever begins with a "moto kurye" sells one. */
const SOLD_FIRST = String.raw`^(?:moto\p{L}*|acil|ekspres|sehir ici) `
/** What is paid beside a product, for a part of it, or for much more than one. */
const PAID_BESIDE = new RegExp(
  [
    String.raw`(?<![\p{L}\d]|${SOLD_FIRST})(?:(?:${FEE})|(?<=(?:[,;:.+\n]|\d(?: ?${LIRA})?) ?)(?:${EXTRA}))${NAMED} ${SUM}(?: alin\p{L}+)?`,
    String.raw`${MONEY} (?:(?:${DEPOSIT})(?: alin\p{L}+)?(?! \d| alm[iu])|(?:${DELIVERY_WORDS}|${EXTRA})\p{L}*(?: (?:ucreti|bedeli|parasi|fiyati|farki)(?! \d)|(?= *(?:[,;.!?\n]|$))))`,
    String.raw`(?:(?<!%\s?)${SUM} (?:ve )?(?:uzeri|ustu|alti)(?!\p{L})|${NUMBER} ?${LIRA}(?: (?:indirim(?!\p{L})|degerinde|tutarinda)|'?l[iu]k (?:alisveris|siparis|hediye|cek)))[^,;.!?\n]*`,
  ].join('|'),
  'gu',
)
const WITH_ITS_WORDS = new RegExp(String.raw`(?<![^\s,;:.!?])[^\s,;:.!?][^,;:.!?\n]{0,200}?${MONEY}`, 'gu')
/** Says nothing of what is paid for: "son fiyat", "900 TL yerine", and the ending of "simidimiz". */
const OF_PRICE =
  /(?<!\p{L})(?:son|yeni|artik|guncel|net|taze|sicak|yerine|metre(?:kare)?si|(?:indirim|kampanya)\p{L}*)(?!\p{L})|(?<=\p{L}{3})[iu]?m[iu]z(?!\p{L})/gu

/**
 * Sets apart each sum that is not the price of the product: "kurye 60 TL", "500 TL üzeri kargo bedava". All else keeps its
 * place in the text. Where the product is known, a sum is its price only if the words before it are about nothing else.
 */
export function sumsApart(text: string, product?: Pick<ProductCard, 'name' | 'color'>) {
  const beside: string[] = []
  const own = (product ? [PAID_BESIDE, WITH_ITS_WORDS] : [PAID_BESIDE]).reduce(
    (left, pattern) =>
      replacePlain(left, pattern, ({ index, 0: found }) => {
        const words = left.slice(index, index + found.length)
        const about = found.replace(new RegExp(SUM, 'gu'), ' ').replace(OF_PRICE, ' ')
        if (product && wordsBeside(product, about).length === 0) return words
        beside.push(words)
        return ','.padEnd(found.length)
      }),
    text,
  )
  return { own: own.replace(/(?<![\s,])[\s,]+$/, ''), beside }
}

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
    String.raw`(?<![\p{L}\d.,])(?:(?:(?:(?:satış|son|yeni|indirimli) )?fiyatı?|satışı|price(?: is)?):? (?:d[ae] )?)?`,
    String.raw`(?:(?:(?<count>\d+|yarım|iki|üç|dört|beş|altı|on) )?(?<unit>${UNIT})(?:n[ıiuü])? )?`,
    '(?:(?:sadece|yalnızca|artık|şimdi|indirimle|only|now) )*',
    // With the verb that says nothing without it: "15 TL’ye veriyoruz".
    String.raw`(?<amount>\d+(?:[.,]\d+)*) TL(?:[’']\p{L}+(?<verb> (?!başl|değiş)\p{L}+(?:[ıiuü]yor(?:uz|um)?|[dt][ıiuü][km])(?!\p{L}))?)?(?: son(?!\p{L}| ${NOT_OF_PRICE}))?`,
  ].join(''),
  'giu',
)
/** Directly behind a price: "1500 TL’den başlıyor". */
const GOES_ON = /^ (?:ve )?(?:başl[aı]|itibaren|kadar|civar|aşağı|yerine)\p{L}*/iu
/** "En az 1000 TL", "from 850 TL". */
const NOT_EXACT = / (?:en (?:az|çok|fazla)|yaklaşık|ortalama|from|at least|up to|about|around)$/iu
/** What one of several prices is for, after the name: "simit büyük boy", but not "iphone on üç kılıfı". */
const VARIANT = new RegExp(
  `(?<!(?:^| )(?:on|${NUMBERED}))(?:^| )(?:büyü[kğ]ü?|küçü[kğ]ü?|orta(?:sı)?|hafta (?:içi|ici|sonu)|(?:saat|gün|gun|hafta|ay|y[ıi]l)l[ıiuü]k|kira(?:lık|lama(?:sı)?|sı)|satı(?:lık|şı?)|yarım|bütün|tek|çift|iki|üç|\\d+|${UNIT})(?: |$).*`,
  'iu',
)

/** Reads a text whose amounts are in digits. */
export function findPrice(text: string): SaidPrice | undefined {
  const prices = [...text.matchAll(PRICE), ...bareNumbersIn(text).filter(({ index }) => index > 0)]
  const [found] = prices
  if (!found) return undefined
  const start = Math.min(...prices.map(({ index }) => index))
  const lastEnd = Math.max(...prices.map(({ index, 0: said }) => index + said.length))
  const [goesOn = ''] = GOES_ON.exec(text.slice(lastEnd)) ?? []
  const end = lastEnd + goesOn.length
  const { count, unit, verb, amount } = found.groups!
  const spoken = text.slice(0, start).trim()
  const isOpen = !amount || prices.length > 1 || goesOn !== '' || NOT_EXACT.test(spoken)
  const after = text.slice(end).trim()
  const withoutVariant = spoken.replace(NOT_EXACT, '').replace(VARIANT, '')
  // "Hafta içi 300 hafta sonu 400 TL masaj" names the thing last.
  const name = isOpen && (after || /\p{L}/u.test(withoutVariant)) ? withoutVariant : spoken
  return {
    before:
      unit || /^(?:\p{L}+ )?fiyat/iu.test(found[0]) ? withoutGenitive(name) : verb ? withoutCase(name) : name,
    words: isOpen
      ? text.slice(name.length, end).trim()
      : [count, unit, amount, 'TL'].filter(Boolean).join(' '),
    after,
    amount: isOpen || count ? '' : amount!,
    isOpen,
  }
}
