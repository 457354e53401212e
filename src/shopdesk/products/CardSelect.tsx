import { useQuery } from '@tanstack/react-query'
import { useMemo } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { SelectField } from '#core/ui/form/SelectField.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { cardLabel, type ProductCard } from './product-card.ts'
import { productCardsQuery } from './queries.ts'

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
  // A catalog can hold thousands, and the form around it is drawn again at every key.
  const options = useMemo(
    () =>
      cards?.map((card) => (
        <option key={card.id} value={card.id}>
          {cardLabel(card)}
        </option>
      )),
    [cards],
  )

  if (!isPending && !cards?.length) return null
  return (
    <SelectField
      label={texts.label}
      disabled={isPending}
      value={cardId}
      onValue={(picked) => onPick(cards?.find(({ id }) => id === picked))}
    >
      <option value="">{texts.none}</option>
      {options}
    </SelectField>
  )
}
