import { MONEY, SOLD_BY } from '#locale/units.ts'

export const HAS_MONEY = new RegExp(MONEY, 'iu')
/** What stands before a price: "fiyatı", "kilosu", "paket". */
export const PRICED = String.raw`(?:(?:fiyat|ücret|al[ıi][şs](?![tv])|sat[ıi][şs]|maliyet|price(?: is)?)\p{L}*|${SOLD_BY}(?:s?[ıiuü](?:n[ıiuü])?)?):?`

const IN_NAME = new RegExp(
  `^(\\P{L}*\\p{L}.*?)(?<![\\s,:(–-])[\\s,:(–-]+((?:(?:sadece|yalnızca|only|${PRICED}|(?:\\d+|bir|yarım|yüz) ${PRICED})\\s)*(?:${MONEY}|%\\s?\\d|\\d+\\s?%).*?)\\)?$`,
  'iu',
)

/** Busy people fill one field: in "Simit 15 TL" the amount is a fact beside the name. */
export function splitName(typed: string): { name: string; fact?: string } {
  const [, name, fact = ''] = IN_NAME.exec(typed) ?? []
  // "Çay 10 TL simit 15 TL" names two things.
  const isOneOffer = fact.split(HAS_MONEY).length <= 2 || /yerine|instead/.test(fact)
  return name && isOneOffer ? { name, fact: fact.replace(/ (?=%)/, ', ') } : { name: typed }
}
