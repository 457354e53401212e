import { mutationOptions, queryOptions } from '@tanstack/react-query'
import type { Locale } from '#core/config/locale.ts'
import { retryIfLost } from '#core/data/lost-answer.ts'
import { longAnswer } from '#core/operations/answers.ts'
import { addShopOrder, listShopOrders } from './operations.ts'
import type { NewShopOrder, ShopOrderList } from './order.ts'

declare module '#core/data/topics.ts' {
  interface Topics {
    orders: true
  }
}

/** The states come in the page's language. */
export const shopOrdersQuery = (locale: Locale) =>
  queryOptions({
    queryKey: ['shop-orders', locale],
    // The bell's item of a new order leads here, also from this very page.
    meta: { shows: ['orders', 'notifications'] },
    async queryFn() {
      const { items, error } = await longAnswer<ShopOrderList>(listShopOrders())
      if (error) throw new Error(error)
      return items
    },
    // A store's orders arrive while the shopkeeper is elsewhere, or the page stays open on the counter.
    staleTime: 0,
    refetchInterval: 60_000,
    refetchOnWindowFocus: true,
  })

export const addOrderMutation = () =>
  mutationOptions({
    mutationFn: (data: NewShopOrder) => addShopOrder({ data }),
    meta: { changes: ['orders'] },
    // The key makes it safe to ask again for an answer that was lost.
    retry: retryIfLost,
  })
