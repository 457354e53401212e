/*
 * Draws orders as a table, one row each, in the order given. Numbers, money and headings follow
 * the page's locale, while the status is printed as the word that came with the order and is
 * matched against the known words to find its tone.
 */
import { defineTexts } from '#core/config/locale.ts'
import { ownDirection } from '#core/ui/own-direction.tsx'
import { State, type StateTone } from '#core/ui/status/State.tsx'
import { formatCount, formatMoney } from '#locale/numbers.ts'
import { useLocale } from '#locale/use-locale.ts'
import { ORDER_STATUSES, type ShopOrder } from './order.ts'

/**
 * A manual order has an empty source word, so its cell stays blank; the lookup needs an entry for
 * each source an order can have.
 */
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
    unit: 'pcs',
    amount: 'Amount',
    status: 'Status',
    source: 'Source',
    sources: { catalog: 'catalog', store: 'store', manual: '' },
  },
})

/** The server sends a state as its word. One that is not known here counts as still to come. */
function toneOf(status: string): StateTone {
  // Compares with the words of both languages, so 'Teslim edildi' and 'Delivered' are both done,
  // whichever locale the list was asked for in.
  if (Object.values(ORDER_STATUSES.delivered).includes(status)) return 'done'
  // 'Cancelled' becomes failed. 'Kargoda' is in neither group and becomes ready, as would a word
  // that ORDER_STATUSES lacks.
  return Object.values(ORDER_STATUSES.cancelled).includes(status) ? 'failed' : 'ready'
}

interface OrderTableProps {
  orders: ShopOrder[]
  label: string
}

/**
 * Rows are keyed by order id, so a refetch that brings one new order adds one row, and the live
 * region announces additions only. An amount of null leaves its cell empty, while 0 is printed as
 * money, because the test is for null and not for falsy.
 */
export function OrderTable({ orders, label }: OrderTableProps) {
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
      <tbody aria-live="polite" aria-relevant="additions" className="sm:whitespace-nowrap">
        {orders.map(({ id, title, qty, amountTl, status, source }) => (
          <tr key={id}>
            <th scope="row" translate="no" className="w-full min-w-24 whitespace-normal wrap-anywhere">
              {ownDirection(title)}
            </th>
            <td className="text-end" data-unit={texts.unit}>
              {formatCount(qty, locale)}
            </td>
            <td translate="no" className="text-end sm:px-4">
              {amountTl !== null && formatMoney(amountTl, locale)}
            </td>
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
