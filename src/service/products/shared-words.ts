import { productKey } from '#shopdesk/products/product-key.ts'

/** Numbers and measures are none. */
export const nameWords = (name: string): string[] => productKey(name).match(/\p{L}{3,}/gu) ?? []

/** "Fincan" stands in "Kahve fincanı", too. */
const isSame = (one: string, other: string) =>
  one === other ||
  (Math.min(one.length, other.length) > 3 && (one.startsWith(other) || other.startsWith(one)))

/** How many words of one name are in the other. */
export const sharedWords = (words: string[], others: string[]) =>
  words.filter((word) => others.some((other) => isSame(word, other))).length

/**
 * Two programs may both count their products from 1. They mean the same by a number where often one of its two names
 * holds all words of the other: "Kupa", "Seramik kupa 300 ml". In one trade, single words agree by chance.
 */
export function areSameProducts(pairs: { words: string[]; others: string[] }[]): boolean {
  const same = pairs.filter(
    ({ words, others }) => sharedWords(words, others) >= Math.min(words.length, others.length),
  )
  return pairs.length < 2 || same.length >= pairs.length / 3
}
