import { defineTexts } from '#core/config/locale.ts'
import { State, type StateTone } from '#core/ui/status/State.tsx'
import { formatCount, formatMoney } from '#locale/numbers.ts'
import { useLocale } from '#locale/use-locale.ts'
import { ORDER_STATUSES, type ShopOrder } from './order.ts'

const TEXTS = defineTexts({
  tr: {
    order: 'Sipariş',
    qty: 'Adet',
    unit: 'adet',
    amount: 'Tutar',
    status: 'Durum',
    source: 'Kaynak',
    sources: { catalog: 'katalog', store: 'mağaza', manual: '' },
  },
  en: {
    order: 'Order',
    qty: 'Qty',
    unit: '×',
    amount: 'Amount',
    status: 'Status',
    source: 'Source',
    sources: { catalog: 'catalog', store: 'store', manual: '' },
  },
})

/** The server sends a state as its word. One that is not known here counts as still to come. */
function toneOf(status: string): StateTone {
  if (Object.values(ORDER_STATUSES.delivered).includes(status)) return 'done'
  return Object.values(ORDER_STATUSES.cancelled).includes(status) ? 'failed' : 'ready'
}

export function OrderTable({ orders, label }: { orders: ShopOrder[]; label: string }) {
  const { locale } = useLocale()
  const texts = TEXTS[locale]
  return (
    <table className="ui-table" data-stacked aria-label={label}>
      <thead>
        <tr>
          <th scope="col">{texts.order}</th>
          <th scope="col" className="text-end">
            {texts.qty}
          </th>
          <th scope="col" className="text-end sm:px-4">
            {texts.amount}
          </th>
          <th scope="col">{texts.status}</th>
          <th scope="col">{texts.source}</th>
        </tr>
      </thead>
      <tbody className="sm:whitespace-nowrap">
        {orders.map(({ id, title, qty, amountTl, status, source }) => (
          <tr key={id}>
            <th scope="row" title={title} translate="no" className="w-full">
              {/* As a grid's item the name is cut short, and never widens the table. */}
              <span className="grid">
                <span className="truncate">{title}</span>
              </span>
            </th>
            <td className="text-end" data-unit={texts.unit}>
              {formatCount(qty, locale)}
            </td>
            <td className="text-end sm:px-4">{amountTl !== null && formatMoney(amountTl, locale)}</td>
            <td>
              <State tone={toneOf(status)}>{status}</State>
            </td>
            <td className="text-soft">{texts.sources[source]}</td>
          </tr>
        ))}
      </tbody>
    </table>
  )
}
