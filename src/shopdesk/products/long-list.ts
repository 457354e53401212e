import type { Locale } from '#core/config/locale.ts'
import { formatCount } from '#locale/numbers.ts'
import { searchFor } from '#locale/search.ts'
import { cardLabel, type ProductCard } from './product-card.ts'

/** With more cards, nobody finds one by looking, and drawing them all takes longer than loading what draws only some. */
export const MOST_CARDS = 40

export const isLongList = (cards: unknown[]) => cards.length > MOST_CARDS

export const foundText = (count: number, locale: Locale) =>
  `${formatCount(count, locale)} ${locale === 'tr' ? 'ürün bulundu' : 'found'}`

/** Those that are `chosen` stay, whatever is searched for. */
export function searchCards<Card extends Pick<ProductCard, 'id' | 'name'>>(
  cards: Card[],
  search: string,
  chosen: string[] = [],
): Card[] {
  const isFound = searchFor(search)
  return cards.filter((card) => chosen.includes(card.id) || isFound(cardLabel(card)))
}
