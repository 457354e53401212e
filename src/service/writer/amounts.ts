import { readNumber } from '#locale/numbers.ts'

const NUMBER = /\d+(?:[.,]\d+)*/g
const AMOUNT = /[%₺$€£]\s?[\d.,]+|(?<![\d.,])[\d.,]+\s?(?:[%₺$€£]|TL\b|lira)/gi

export const amountsIn = (text: string): string[] => text.match(AMOUNT) ?? []

const numbersIn = (text: string) => text.match(NUMBER)?.map((number) => readNumber(number) ?? number) ?? []

/** A price or percentage that nobody gave is the invention that costs a shopkeeper money. */
export function inventsAmount(written: string, told: string): boolean {
  const known = new Set(numbersIn(told))
  return numbersIn(amountsIn(written).join(' ')).some((number) => !known.has(number))
}

const hasAmount = (text: string) => inventsAmount(text, '')

/** A price that was corrected in the caption replaces the one in the notes, or a rewrite would bring the old one back. */
export function withAmountsOf(caption: string, notes: string, productName: string): string {
  if (!inventsAmount(caption, `${notes} ${productName}`)) return notes
  const kept = notes.split(/,\s+|(?<=[.!?])\s+|\n/).filter((piece) => piece && !hasAmount(piece))
  const corrected = caption.split(/(?<=[.!?])\s+|\n/).filter(hasAmount)
  return [kept.join(', '), ...corrected].join('\n').trim()
}
