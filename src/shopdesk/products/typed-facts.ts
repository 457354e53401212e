/*
 * Reads a card's price, discount and stock from typed text or a number, and keeps the range and
 * the fault text of each. readFact drops what does not fit, and requireFact builds on it to refuse
 * the same input aloud.
 */
import type { Bilingual } from '#core/config/locale.ts'
import { Refusal } from '#core/operations/refusal.ts'
import { readNumber } from '#locale/numbers.ts'

const MOST = 1_000_000_000

export const NUMBER_FACTS = {
  priceTl: {
    fits: (price: number) => price >= 0 && price <= MOST,
    fault: {
      tr: 'Fiyat bir sayı olmalı, örneğin 1.250,50.',
      en: 'The price must be a number, such as 1,250.50.',
    },
  },
  discountPercent: {
    // Both 0 and 100 fall outside, while 12.5 fits: only the stock has to be whole.
    fits: (percent: number) => percent >= 1 && percent <= 99,
    fault: { tr: 'İndirim 1 ile 99 arasında olmalı.', en: 'The discount must be between 1 and 99.' },
  },
  stockCount: {
    fits: (count: number) => Number.isInteger(count) && count >= 0 && count <= MOST,
    fault: { tr: 'Stok sıfır ya da bir tam sayı olmalı.', en: 'The stock must be zero or a whole number.' },
  },
} satisfies Record<string, { fits: (value: number) => boolean; fault: Bilingual }>

type NumberFact = keyof typeof NUMBER_FACTS

export const isNumberFact = (fact: string): fact is NumberFact => fact in NUMBER_FACTS

type Given = string | number | null | undefined

/** Undefined for what is blank or does not fit: for sources that nobody can be asked to mend. */
export function readFact(fact: NumberFact, given: Given): number | undefined {
  // Null turns into undefined here, but 0 passes, so a stock of zero is kept.
  const value = typeof given === 'string' ? readNumber(given) : (given ?? undefined)
  return value !== undefined && NUMBER_FACTS[fact].fits(value) ? value : undefined
}

/** Undefined for a blank; whatever else does not fit is refused. */
export function requireFact(fact: NumberFact, given: Given): number | undefined {
  const value = readFact(fact, given)
  // A discount of 0 is refused even when given as a number, as its text "0" is not blank; null and
  // "  " just give undefined.
  if (value === undefined && String(given ?? '').trim()) throw new Refusal(NUMBER_FACTS[fact].fault)
  return value
}
