/** From its first digit only, or a long row of digits would be read again from each of them. */
export const NUMBER = String.raw`(?<!\d[.,]?)\d+(?:[.,]\d+)*`
export const MONEY = String.raw`(?:[₺$€£]\s?${NUMBER}|${NUMBER}\s?(?:tl|₺|lira|euro?|usd|[$€£])(?!\p{L}))`
export const HAS_MONEY = new RegExp(MONEY, 'iu')
export const UNIT =
  '(?:fiyat|ücret|al[ıi][şs](?![tv])|sat[ıi][şs]|maliyet|price(?: is)?|kilo|tane|ade[td]|dilim|paket|metre|porsiyon|kutu|dal(?=[ıi]))\\p{L}*:?'

const IN_NAME = new RegExp(
  `^(\\P{L}*\\p{L}.*?)[\\s,:(–-]+((?:(?:sadece|yalnızca|only|${UNIT}|\\d+ ${UNIT})\\s)*(?:${MONEY}|%\\s?\\d|\\d+\\s?%).*?)\\)?$`,
  'iu',
)

/** Busy people fill one field: in "Simit 15 TL" the amount is a fact beside the name. */
export function splitName(typed: string): { name: string; fact?: string } {
  const [, name, fact = ''] = IN_NAME.exec(typed) ?? []
  // "Çay 10 TL simit 15 TL" names two things.
  const isOneOffer = fact.split(HAS_MONEY).length <= 2 || /yerine|instead/.test(fact)
  return name && isOneOffer ? { name, fact: fact.replace(/ (?=%)/, ', ') } : { name: typed }
}
