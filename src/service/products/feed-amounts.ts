import { readNumber } from '#locale/numbers.ts'

type Point = '.' | ','

const OTHER = { '.': ',', ',': '.' } as const
/** A text may hold megabytes. */
const LONGEST_AMOUNT = 100
/** "1.250" may be either: a thousand and more, or one and a quarter. */
const UNCLEAR = /^[1-9]\d{0,2}[.,]\d{3}$/
const GROUPS = /^\d{1,3}(?:[.,]\d{3})+$/

const digitsIn = (amount: string) => /\d(?:[\d.,]*\d)?/.exec(amount.slice(0, LONGEST_AMOUNT))?.[0] ?? ''

/** The decimal point, where its marks can mean nothing else: "249.90", "1250.000", "1.250,50". */
function pointOf(amount: string): Point | undefined {
  const digits = digitsIn(amount)
  const marks = (digits.match(/[.,]/g) ?? []) as Point[]
  const [first, last] = [marks[0], marks.at(-1)]
  if (!last || UNCLEAR.test(digits)) return undefined
  if (marks.length === 1) return last
  const isWhole = first === last
  // "12.5.2026" is a date, and in "1.250.00" a person has typed a dot for the comma.
  if (!GROUPS.test(isWhole ? digits : digits.slice(0, digits.lastIndexOf(last)))) return undefined
  return isWhole ? OTHER[last] : last
}

export type AmountReader = (amount: string) => number | undefined

/** That of all amounts in which it is clear, unless they differ. */
export function usualPoint(amounts: string[]): Point | undefined {
  const points = new Set(amounts.flatMap((amount) => pointOf(amount) ?? []))
  return points.size === 1 ? [...points][0] : undefined
}

/** Where one program has written all amounts, the clear ones tell how the others are meant. */
export function amountReader(usual: Point | undefined): AmountReader {
  return (amount) => {
    const point = pointOf(amount) ?? usual
    return point
      ? readNumber(amount.replaceAll(OTHER[point], '').replace(point, '.'), true)
      : readNumber(amount)
  }
}

/** Of 45.50 metres whole ones can be sold, and a store that sold beyond the last counts below zero. */
export const inWholePieces = (amount: number) => Math.max(0, Math.floor(amount))
