import { defineTexts } from '#core/config/locale.ts'
import { SearchField } from '#core/ui/form/SearchField.tsx'
import { EmptyNote } from '#core/ui/status/EmptyNote.tsx'
import { useTexts } from '#locale/use-locale.ts'

const TEXTS = defineTexts({
  tr: { search: 'Ürün ara', none: 'Bu isimle ürün yok.' },
  en: { search: 'Search products', none: 'No product with this name.' },
})

interface CardSearchProps {
  search: string
  onSearch: (search: string) => void
  isNone: boolean
}

/** Stands above a long list of cards. */
export function CardSearch({ search, onSearch, isNone }: CardSearchProps) {
  const texts = useTexts(TEXTS)
  return (
    <>
      <SearchField label={texts.search} value={search} onValue={onSearch} className="w-full" />
      {isNone && <EmptyNote>{texts.none}</EmptyNote>}
    </>
  )
}
