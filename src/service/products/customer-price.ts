import { plainLetters } from '#locale/letters.ts'
import { readNumber } from '#locale/numbers.ts'

/** Why a source's price is on no card: customers pay in lira, and with VAT, and "sorunuz" is none. */
export type UnusablePrice = 'otherCurrency' | 'withoutVat' | 'noPrice'

const LIRA = /₺|lira|(?<![a-z])(?:try|trl|y?tl)(?![a-z])/
const FOREIGN = /[$€£]|(?<![a-z])(?:usd|eur|gbp|chf|rub|azn|aed|sar)(?![a-z])|euro|avro|dol+ar|sterlin/

/** Of a text such as "$45" or "Fiyatlarımız dolar üzerindendir". */
export function isInForeignMoney(text: string): boolean {
  const letters = plainLetters(text)
  return FOREIGN.test(letters) && !LIRA.test(letters)
}

/**
 * Of what stands beside a price: "USD", "Türk lirası". Some programs number the currencies, and the lira is 0 or 949.
 * Where Excel had no lira sign, it wrote a question mark.
 */
export function isForeignCurrency(currency: string): boolean {
  const name = plainLetters(currency).replace(/[\s?.,-]/g, '')
  return !/^(?:0*|949)$/.test(name) && !LIRA.test(name)
}

const NO = /^(?:0|false|no|n|h|hayir|haric|yok)$/

/** "false", "Hayır", and of a price's VAT "Hariç". */
export const saysNo = (answer: string) => NO.test(plainLetters(answer))

/** No VAT is higher, and each is whole. */
const MOST_VAT = 25

export function vatPercentIn(text: string): number | undefined {
  const percent = readNumber(text)
  return percent !== undefined && Number.isInteger(percent) && percent >= 0 && percent <= MOST_VAT
    ? percent
    : undefined
}

/** "KDV dahil" may be the heading of an answer, or of the price with it. */
export const isSameWithVat = (amount: number | undefined, withVat: number | undefined) =>
  withVat !== undefined &&
  (amount ? withVat > amount && withVat <= amount * (1 + MOST_VAT / 100) : withVat > MOST_VAT)

/** What customers pay for what a source sells at this amount of lira. */
export function customerPrice(
  amount: number,
  vat: { isWithoutVat: boolean; vatPercent: number | undefined },
): number | 'withoutVat' {
  if (!vat.isWithoutVat) return amount
  return vat.vatPercent === undefined ? 'withoutVat' : Math.round(amount * (100 + vat.vatPercent)) / 100
}
