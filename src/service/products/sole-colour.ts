import { factsOf, withFlags } from '#shopdesk/products/product-card.ts'
import { productKey } from '#shopdesk/products/product-key.ts'
import { sourcesOf, unclaimedCodes } from './card-sources.ts'
import type { CardInput, StoredCard } from './cards.ts'

/**
 * A store tells no colour, so its product is taken for the only one that lists tell of. Once they tell of a second one, it is
 * the product as a whole again, and each colour gets a card of its own, as if both had been known from the start.
 */
export function withoutSoleColour(stored: StoredCard[], inputs: CardInput[]): StoredCard[] {
  const colours = new Map<string, Set<string>>()
  for (const { name, color } of [...stored, ...inputs]) {
    const known = colours.get(productKey(name)) ?? new Set()
    if (color) colours.set(productKey(name), known.add(productKey(color)))
  }

  return stored.map((card) => {
    const whole = sourcesOf(card).filter(([, { color }]) => !color)
    const isSole = whole.length < sourcesOf(card).length && !card.typed?.includes('color')
    if (!card.color || whole.length === 0 || !isSole || colours.get(productKey(card.name))!.size < 2)
      return card
    // The stock was that of one colour. Who knows the whole brings its own.
    const { color: _color, stockCount: _stock, ...facts } = factsOf(card)
    const [sku, ...sizeSkus] = [...unclaimedCodes(card), ...whole.flatMap(([, { codes }]) => codes)]
    return { ...card, ...withFlags(facts), broughtBy: Object.fromEntries(whole), sku, sizeSkus }
  })
}
