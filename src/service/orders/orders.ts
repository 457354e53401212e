import { randomUUID } from 'node:crypto'
import type { Locale } from '#core/config/locale.ts'
import { Refusal } from '#core/operations/refusal.ts'
import { DAY_MS } from '#locale/dates.ts'
import { shortened } from '#locale/letters.ts'
import { formatMoney } from '#locale/numbers.ts'
import { teamOf } from '#service/accounts/account.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { findCampaignVisit } from '#service/bio/visits.ts'
import { notify, unreadUnder } from '#service/notifications/notify.ts'
import { cards } from '#service/products/cards.ts'
import type { UserId, WorkspaceId } from '#service/store/owner.ts'
import { collection, transaction } from '#service/store/store.ts'
import {
  type AddedOrder,
  type NewShopOrder,
  ORDER_FAULTS,
  ORDER_LIST_ID,
  ORDER_STATUSES,
  type OrderFacts,
  orderFaultOf,
  type OrderStatus,
  type ShopOrder,
  type ShopOrderList,
} from '#shopdesk/orders/order.ts'
import type { BioAttributionParams } from '#site/bio/attribution.ts'

export interface StoredOrder extends Omit<ShopOrder, 'status'> {
  status: OrderStatus
  createdAt: string
  productId?: string
  /** The tags of the link that brought the customer. */
  campaign?: BioAttributionParams
}

interface StoreOrder extends OrderFacts {
  /** The store's own name for this order. */
  key: string
  productCardId?: string
}

const NO_CARD = {
  tr: 'Bu ürün kartı bulunamadı. Katalogdan yeniden seç.',
  en: 'This product card was not found. Pick it from the catalog again.',
}

/** Whoever has a shop of their own may help in another. */
const tagOf = (workspaceId: WorkspaceId) => `store-orders/${workspaceId}`
const LONGEST_NOTICE = 160

export const orders = collection<StoredOrder>('shop-order', { sortBy: (order) => order.createdAt })

/** All of them, newest first: one that was taken weeks ahead is looked for on its day. */
export function listOrders({ workspaceId, locale }: Actor): ShopOrderList {
  const items = orders.list(workspaceId).map(({ id, title, qty, status, amountTl, source }) => ({
    id,
    title,
    qty,
    status: ORDER_STATUSES[status][locale],
    amountTl,
    source,
  }))
  return { items }
}

/** The orders of the last seven days; null for a shop that has never had one. */
export function countOrdersOfWeek(workspaceId: WorkspaceId, now = new Date()): number | null {
  if (orders.count(workspaceId) === 0) return null
  return orders.count(workspaceId, { from: new Date(now.getTime() - 7 * DAY_MS).toISOString() })
}

function newOrder(id: string, facts: OrderFacts, now: Date) {
  const fault = orderFaultOf(facts)
  if (fault) throw new Refusal(ORDER_FAULTS[fault])
  const { title, qty, amountTl } = facts
  return { id, title: title.trim(), qty, amountTl, status: 'new', createdAt: now.toISOString() } as const
}

/** A code that nobody knows does not stop the order. */
export function addOrder({ workspaceId }: Actor, input: NewShopOrder, now = new Date()): AddedOrder {
  const { key = randomUUID(), productId, clickRef } = input
  const id = `own:${key}`
  let order = orders.get(workspaceId, id)
  if (!order) {
    if (productId && !cards.get(workspaceId, productId)) throw new Refusal(NO_CARD)
    order = orders.put(workspaceId, id, {
      ...newOrder(id, input, now),
      source: productId ? 'catalog' : 'manual',
      productId,
      campaign: findCampaignVisit(workspaceId, clickRef, now),
    })
  }
  return order.campaign ? { attributedCampaign: true } : {}
}

/** Each order rings. In the bell, all that they have not looked at are one notice, or a good weekend would fill it. */
function tellOfOrder(
  userId: UserId,
  workspaceId: WorkspaceId,
  { qty, title, amountTl }: OrderFacts,
  now: Date,
): void {
  const tag = tagOf(workspaceId)
  const unread = unreadUnder(userId, tag)
  function bodyIn(locale: Locale): string {
    const total = amountTl === null ? '' : ` (${formatMoney(amountTl, locale)})`
    const lines = [`${qty} × ${title}${total}`, unread?.body?.[locale]].filter(Boolean)
    return shortened(lines.join(', '), LONGEST_NOTICE)
  }
  notify(
    userId,
    {
      product: 'tarvik',
      shop: workspaceId,
      kind: 'new_order',
      tag,
      title: unread ? { tr: 'Yeni siparişler', en: 'New orders' } : { tr: 'Yeni sipariş', en: 'New order' },
      body: { tr: bodyIn('tr'), en: bodyIn('en') },
      path: `/siparisler#${ORDER_LIST_ID}`,
      isOpen: false,
    },
    now,
  )
}

/** A customer has ordered in a connected store. The team hears of each key once: whoever packs it may be a helper. */
export function addStoreOrder(workspaceId: WorkspaceId, input: StoreOrder, now = new Date()): void {
  const id = `store:${input.key}`
  if (orders.get(workspaceId, id)) return
  const order = newOrder(id, input, now)
  transaction(() => {
    orders.put(workspaceId, id, { ...order, source: 'store', productId: input.productCardId })
    for (const userId of teamOf(workspaceId)) tellOfOrder(userId, workspaceId, order, now)
  })
}
