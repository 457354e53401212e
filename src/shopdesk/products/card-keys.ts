import { plainLetters } from '#locale/letters.ts'
import { MEASURED, WEIGHT_UNIT } from '#locale/units.ts'
import type { ProductCard } from './product-card.ts'
import { productKey } from './product-key.ts'
import { splitName } from './split-name.ts'

/**
 * The keys of the names that the card of a post's product may have, the likeliest first: a post is often called "Lale
 * buketi 350 TL", and its card "Lale buketi".
 */
export const cardKeysOf = (postName: string | null = ''): string[] => {
  const name = postName ?? ''
  return [...new Set([name, splitName(name).name].map(productKey))]
}

export const isCardOf = (postName: string, cardName: string) =>
  cardKeysOf(postName).includes(productKey(cardName))

/** Whether the product of this post has its card, with a photo of the shop's own. */
export function hasOwnCard(postName: string, cards: Pick<ProductCard, 'name' | 'photo'>[]): boolean {
  const keys = cardKeysOf(postName)
  return cards.some(({ name, photo }) => photo.startsWith('/') && keys.includes(productKey(name)))
}

const SIZE = new RegExp(String.raw`(?<=[^\s,(-])[\s,(-]+(?:${MEASURED}|${WEIGHT_UNIT})\)?$`, 'u')

/** What else people call a card in a hurry: "suzme bal" is the "Süzme bal 850 gr". */
export function looseKeysOf(cardName: string): string[] {
  const name = plainLetters(productKey(cardName))
  return [...new Set([name, name.replace(SIZE, '')])]
}
