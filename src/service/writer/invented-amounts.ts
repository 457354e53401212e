const NUMBER = /\d+(?:[.,]\d+)*/g
const AMOUNT = /[%₺$€£]\s?[\d.,]+|[\d.,]+\s?(?:[%₺$€£]|(?:TL|lira)\b)/gi

const numbersIn = (text: string) => text.match(NUMBER)?.map((number) => number.replace(/\D/g, '')) ?? []

/** A price or percentage that nobody gave is the invention that costs a shopkeeper money. */
export function inventsAmount(written: string, told: string): boolean {
  const known = new Set(numbersIn(told))
  return numbersIn(written.match(AMOUNT)?.join(' ') ?? '').some((number) => !known.has(number))
}
