import { readNumber } from '#locale/numbers.ts'
import { LIRA, NUMBER } from '#locale/units.ts'
import { inventionIn } from './truth/invention.ts'
import { withoutSecrets } from './truth/told.ts'

const AMOUNT = new RegExp(String.raw`[%₺$€£]\s?${NUMBER}|${NUMBER}\s?(?:${LIRA}|[%$€£])`, 'gi')

export const amountsIn = (text: string): string[] => text.match(AMOUNT) ?? []

const BARE_NUMBER = /(?<![\d.,])[1-9][\d.,]*(?<=\d)/g

/** Many leave "TL" out. Then a small number may count something else, and a long one is a telephone's. */
export function pricesIn(text: string): number[] {
  const read = (found: string[]) => found.flatMap((each) => readNumber(each) ?? [])
  const bare = read(text.match(BARE_NUMBER) ?? []).filter((number) => number >= 1000 && number < 10_000_000)
  return [...read(amountsIn(text).filter((amount) => !amount.includes('%'))), ...bare]
}

const hasAmount = (text: string) => amountsIn(text).length > 0

/** A price that was corrected in the caption replaces the one in the notes, or a rewrite would bring the old one back. */
export function withAmountsOf(caption: string, notes: string, productName: string): string {
  if (!inventionIn(amountsIn(caption).join(', '), `${notes}\n${productName}`)) return notes
  // Sorted first, or a request would go with the price beside it: "elif için yaptık, ismini yazma 450 tl".
  const kept = withoutSecrets(notes)
    .split(/,\s+|(?<=[.!?])\s+|\n/)
    .filter((piece) => piece && !hasAmount(piece))
  const corrected = caption.split(/(?<=[.!?])\s+|\n/).filter(hasAmount)
  return [kept.join(', '), ...corrected].join('\n').trim()
}
