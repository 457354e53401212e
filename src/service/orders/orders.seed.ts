/*
 * Fills the sample shop with orders of different ages, states and sources. They are put straight
 * into the collection, without going through addOrder or its checks, so each row must already be
 * whole.
 */
import { HOUR_MS } from '#locale/dates.ts'
import type { Seed } from '#service/feature.ts'
import { orders, type StoredOrder } from './orders.ts'

/**
 * The age also makes the id, so no two rows may share an hoursAgo: the later one would take the
 * earlier one's place. A null amount is an order without a price.
 */
const BAKERY_ORDERS: (Omit<StoredOrder, 'id' | 'createdAt'> & { hoursAgo: number })[] = [
  { hoursAgo: 1, title: 'Ekşi mayalı ekmek', qty: 2, amountTl: 240, status: 'new', source: 'catalog' },
  {
    hoursAgo: 4,
    title: 'Doğum günü pastası, 12 kişilik',
    qty: 1,
    amountTl: null,
    status: 'preparing',
    source: 'manual',
  },
  { hoursAgo: 22, title: 'Süzme çiçek balı', qty: 3, amountTl: 1140, status: 'shipped', source: 'store' },
  { hoursAgo: 30, title: 'Susamlı simit', qty: 40, amountTl: 800, status: 'delivered', source: 'catalog' },
  { hoursAgo: 54, title: 'Fıstıklı baklava', qty: 2, amountTl: 2200, status: 'cancelled', source: 'store' },
  {
    hoursAgo: 100,
    title: 'Ofis kahvaltısı',
    qty: 1,
    amountTl: 1462.5,
    status: 'delivered',
    source: 'manual',
  },
  { hoursAgo: 210, title: 'Un kurabiyesi', qty: 4, amountTl: 880, status: 'delivered', source: 'catalog' },
  { hoursAgo: 290, title: 'Ispanaklı börek', qty: 6, amountTl: 540, status: 'delivered', source: 'catalog' },
]

export const seed: Seed = ({ shops, now }) => {
  for (const { hoursAgo, ...order } of BAKERY_ORDERS) {
    const id = `sample:${hoursAgo}`
    // Counted back from the seed's own now: 30 hours before 2 March 12:00 is 1 March 06:00.
    const createdAt = new Date(now.getTime() - hoursAgo * HOUR_MS).toISOString()
    orders.put(shops.shop, id, { ...order, id, createdAt })
  }
}
