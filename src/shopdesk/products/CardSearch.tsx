/*
 * Draws a controlled search field with a status line under it. The line stays in the page even
 * when it has nothing to say, because screen readers announce changes in a live region that
 * already exists.
 */
import { defineTexts } from '#core/config/locale.ts'
import { SearchField } from '#core/ui/form/SearchField.tsx'
import { useLocale } from '#locale/use-locale.ts'
import { foundText } from './long-list.ts'

const TEXTS = defineTexts({
  tr: { search: 'Ürün ara', none: 'Bu isimle ürün yok.' },
  en: { search: 'Search products', none: 'No product with this name.' },
})

interface CardSearchProps {
  search: string
  onSearch: (search: string) => void
  found: number
  /**
   * ProductsPage passes its own value, since a stock filter without cards also finds nothing,
   * though not because of the search.
   */
  isNone?: boolean
}

/** Stands above a long list of cards. */
export function CardSearch({ search, onSearch, found, isNone = found === 0 }: CardSearchProps) {
  const { locale } = useLocale()
  const texts = TEXTS[locale]
  return (
    <>
      <SearchField label={texts.search} value={search} onValue={onSearch} className="w-full" />
      <p role="status" className={isNone ? 'empty' : 'sr-only'}>
        {isNone ? texts.none : search && foundText(found, locale)}
      </p>
    </>
  )
}
