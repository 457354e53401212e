import { searchFor } from '#locale/search.ts'
import { cardLabel, type ProductCard } from './product-card.ts'

/** With more cards, nobody finds one by looking, and drawing them all takes longer than loading what draws only some. */
export const MOST_CARDS = 40

export const isLongList = (cards: ProductCard[]) => cards.length > MOST_CARDS

/** A card that is `kept` stays, whatever is searched for. */
export function searchCards(cards: ProductCard[], search: string, kept?: string): ProductCard[] {
  const isFound = searchFor(search)
  return cards.filter((card) => card.id === kept || isFound(cardLabel(card)))
}
