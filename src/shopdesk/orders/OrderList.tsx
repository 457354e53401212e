import { useLeftState } from '#core/browser/use-left-state.ts'
import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { SearchField } from '#core/ui/form/SearchField.tsx'
import { EmptyNote } from '#core/ui/status/EmptyNote.tsx'
import { searchFor } from '#locale/search.ts'
import { useTexts } from '#locale/use-locale.ts'
import type { ShopOrder } from './order.ts'
import { OrderTable } from './OrderTable.tsx'

const TEXTS = defineTexts({
  tr: {
    search: 'Sipariş ara',
    byName: 'İsimle ara',
    none: 'Bu isimle sipariş yok.',
    more: 'Önceki siparişleri göster',
  },
  en: {
    search: 'Search orders',
    byName: 'Search by name',
    none: 'No order with this name.',
    more: 'Show earlier orders',
  },
})

/** A shop has years of orders, and drawing them all would take a cheap phone seconds. */
const PIECE = 100

interface OrderListProps {
  orders: ShopOrder[]
  label: string
  search: string
  onSearch: (search: string) => void
}

export function OrderList({ orders, label, search, onSearch }: OrderListProps) {
  const texts = useTexts(TEXTS)
  const [rows, setRows] = useLeftState('rows', PIECE)
  const isFound = searchFor(search)
  const found = orders.filter(({ title }) => isFound(title))

  return (
    <>
      <SearchField
        label={texts.search}
        placeholder={texts.byName}
        className="mb-3 sm:max-w-xs"
        value={search}
        onValue={onSearch}
      />
      {found.length === 0 ? (
        <EmptyNote>{texts.none}</EmptyNote>
      ) : (
        // A screen reader is told of a new order, and not of those that a press or a search brings.
        <OrderTable key={`${rows} ${search}`} orders={found.slice(0, rows)} label={label} />
      )}
      {found.length > rows && (
        <Button variant="ghost" onClick={() => setRows(rows + PIECE)}>
          {texts.more}
        </Button>
      )}
    </>
  )
}
