import { useQuery } from '@tanstack/react-query'
import { useMemo, useState } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { SelectField } from '#core/ui/form/SelectField.tsx'
import { formatCount } from '#locale/numbers.ts'
import { useLocale } from '#locale/use-locale.ts'
import { CardSearch } from './CardSearch.tsx'
import { isLongList, searchCards } from './long-list.ts'
import { cardLabel, type ProductCard } from './product-card.ts'
import { productCardsQuery } from './queries.ts'

const TEXTS = defineTexts({
  tr: {
    label: 'Ürün kartı',
    none: 'Katalogdan seç (isteğe bağlı)',
    found: (count: string) => `${count} ürün bulundu, birini seç`,
  },
  en: {
    label: 'Product card',
    none: 'Pick from catalog (optional)',
    found: (count) => `${count} found, pick one`,
  },
})

interface CardSelectProps {
  cardId: string | undefined
  onPick: (card: ProductCard | undefined) => void
}

/** Nothing for a shop without cards. The forms can be filled in without them, so a failed reading is not told. */
export function CardSelect({ cardId = '', onPick }: CardSelectProps) {
  const { locale } = useLocale()
  const texts = TEXTS[locale]
  const { data: cards, isPending } = useQuery(productCardsQuery())
  const [search, setSearch] = useState('')
  // A catalog can hold thousands, and the form around it is drawn again at every key.
  const options = useMemo(
    () =>
      searchCards(cards ?? [], search, [cardId]).map((card) => (
        <option key={card.id} value={card.id}>
          {cardLabel(card)}
        </option>
      )),
    [cards, search, cardId],
  )

  if (!isPending && !cards?.length) return null
  return (
    <div className="grid gap-2">
      {cards && isLongList(cards) && (
        <CardSearch search={search} onSearch={setSearch} isNone={options.length === 0} />
      )}
      <SelectField
        label={texts.label}
        disabled={isPending}
        value={cardId}
        onValue={(picked) => {
          setSearch('')
          onPick(cards?.find(({ id }) => id === picked))
        }}
      >
        <option value="">{search ? texts.found(formatCount(options.length, locale)) : texts.none}</option>
        {options}
      </SelectField>
    </div>
  )
}
