/*
 * Offers the shop's cards in a select whose first option stands for no card, and reports the pick
 * as a whole card instead of an id. The cards come from the products query, and `useCardOptions`
 * turns them into the options and the search field.
 */
import { useQuery } from '@tanstack/react-query'
import { defineTexts } from '#core/config/locale.ts'
import { SelectField } from '#core/ui/form/SelectField.tsx'
import { useTexts } from '#locale/use-locale.ts'
import type { ProductCard } from './product-card.ts'
import { productCardsQuery } from './queries.ts'
import { useCardOptions } from './use-card-options.tsx'

const TEXTS = defineTexts({
  tr: { label: 'Ürün kartı', none: 'Katalogdan seç (isteğe bağlı)' },
  en: { label: 'Product card', none: 'Pick from catalog (optional)' },
})

interface CardSelectProps {
  cardId: string | undefined
  onPick: (card: ProductCard | undefined) => void
}

/** Nothing for a shop without cards. The forms can be filled in without them, so a failed reading is not told. */
export function CardSelect({ cardId = '', onPick }: CardSelectProps) {
  const texts = useTexts(TEXTS)
  const { data: cards, isPending } = useQuery(productCardsQuery())
  const { options, searchField, outcome, endSearch } = useCardOptions(cards, cardId)

  // An id that matches no card gives `onPick` undefined, which is how a choice is taken back.
  function pick(picked: string) {
    endSearch()
    onPick(cards?.find(({ id }) => id === picked))
  }

  // While the query is pending, the disabled select holds its place.
  if (!isPending && !cards?.length) return null
  return (
    <div className="grid gap-2">
      {searchField}
      <SelectField label={texts.label} disabled={isPending} value={cardId} onTake={pick}>
        <option value="">{outcome || texts.none}</option>
        {options}
      </SelectField>
    </div>
  )
}
