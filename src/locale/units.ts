// How people type what they weigh, measure, count and pay in: patterns for texts as they were typed, with the flag i, and
// for `plainLetters`. Short ones need the end of the word behind them.

export const ITEM = 'tane|ade[td]'
export const WEIGHT_UNIT = 'gr|gram|kg|kilo|[mc]l|lt|(?:mili)?litre'
export const SIZE_UNIT = `${WEIGHT_UNIT}|[mc]m|santim|metre`
/** Sold as it is, or with something in it. */
export const BOX = 'kasa|kova|kutu|paket|[çc]uval'
/** Beginnings of words for what is sold together. */
export const PACKED_IN = `${BOX}|bidon|buket|demet|dilim|duzine|kavanoz|koli|porsiyon|poset|saksi|seans|sepet|set|sise|tabag|takim|teneke|tepsi|torba`
/**
 * What a price may be for: "kilosu 450 TL", "paket 90 TL", "domatesin kasası 340 TL". But "5 litre 450 TL", "çelik kasa
 * 8500 TL" and "bilgisayar kasası 2500 TL" name a thing.
 */
export const SOLD_BY = `(?:${[
  `${ITEM}|dilim|kilo(?:gram)?|metre(?:kare)?|porsiyon|(?:dal|demet|gram|litre|[çc]ift)(?=s?[ıi])`,
  `(?:kutu|paket)(?!s?[ıiu])|(?<=^|[ıiuü]n |[dt][ıi] )(?:${BOX})(?=s?[ıiu])`,
].join('|')})`

/** From its first digit only, or a long row of digits would be read again from each of them. */
export const NUMBER = String.raw`(?<!\d[.,]?)\d+(?:[.,]\d+)*`
/** "500 gr", "5 kiloluk", "3 adet" and "5 l". */
export const MEASURED = String.raw`${NUMBER}\s?(?:${SIZE_UNIT}|${ITEM}|[gl])(?:l[ıiuü]k)?(?!\p{L})`
export const LIRA = '(?:tl|lira|₺)'
/** "450 TL" and "$20", but not "450 liradan". */
export const MONEY = String.raw`(?:[₺$€£]\s?${NUMBER}|${NUMBER}\s?(?:${LIRA}|euro?|usd|[$€£])(?!\p{L}))`
/** What a sum beside a price may be for. */
export const DELIVERY_WORDS = 'kargo|kurye|teslimat|shipping|delivery'
