import { useMemo, useState } from 'react'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import { useLocale } from '#locale/use-locale.ts'
import { foundText, isLongList, searchCards } from './long-list.ts'
import { cardLabel, type ProductCard } from './product-card.ts'

const CardSearch = lazyPart(async () => (await import('./CardSearch.tsx')).CardSearch)

/** For a select of cards: its options, and a search that stands above them where they are many. */
export function useCardOptions(cards: Pick<ProductCard, 'id' | 'name'>[] = [], chosen = '') {
  const { locale } = useLocale()
  const [search, setSearch] = useState('')
  const found = useMemo(() => searchCards(cards, search, [chosen]), [cards, search, chosen])
  // A catalog can hold thousands, and the form around it is drawn again at every key.
  const options = useMemo(
    () =>
      found.map((card) => (
        <option key={card.id} value={card.id} translate="no">
          {cardLabel(card)}
        </option>
      )),
    [found],
  )
  return {
    options,
    searchField: isLongList(cards) && (
      <CardSearch
        search={search}
        onSearch={setSearch}
        found={found.length}
        fallback={<Skeleton className="h-11" />}
      />
    ),
    /** What the select says while nothing is chosen. */
    outcome: search && foundText(found.length, locale),
    endSearch: () => setSearch(''),
  }
}
