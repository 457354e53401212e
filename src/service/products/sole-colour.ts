import { keeperOf } from '#service/stores/stock-keepers.ts'
import { factsOf, withFlags } from '#shopdesk/products/product-card.ts'
import { productKey } from '#shopdesk/products/product-key.ts'
import { sourcesOf, unclaimedCodes } from './card-sources.ts'
import type { CardInput, StoredCard } from './cards.ts'

/**
 * A store tells no colour, so its product is taken for the only one that lists tell of. Once they tell of a second one,
 * it is the product as a whole again, and each colour gets a card of its own, as if both had been known from the start.
 */
export function withoutSoleColour(
  stored: StoredCard[],
  inputs: CardInput[],
  keepers: Map<string, string>,
): StoredCard[] {
  const colours = new Map<string, Set<string>>()
  const add = ({ name, color }: { name: string; color?: string | null }) =>
    color && colours.get(productKey(name))?.add(productKey(color))
  for (const { name, color } of inputs) if (color) colours.set(productKey(name), new Set())
  for (const each of [...stored, ...inputs]) add(each)

  return stored.map((card) => {
    if (!card.color || card.typed?.includes('color')) return card
    const whole = sourcesOf(card).filter(([, { color }]) => !color)
    const isSole = whole.length > 0 && whole.length < sourcesOf(card).length
    if (!isSole || (colours.get(productKey(card.name))?.size ?? 0) < 2) return card
    const { color: _color, stockCount, ...facts } = factsOf(card)
    const [sku, ...sizeSkus] = [...unclaimedCodes(card), ...whole.flatMap(([, { codes }]) => codes)]
    const parted = { ...card, broughtBy: Object.fromEntries(whole), sku, sizeSkus }
    // Unless a store counts it, the stock was that of the one colour.
    return {
      ...parted,
      ...withFlags({ ...facts, stockCount: keeperOf(keepers, parted) ? stockCount : undefined }),
    }
  })
}
