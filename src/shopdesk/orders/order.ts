import type { Bilingual } from '#core/config/locale.ts'

type OrderSource = 'catalog' | 'store' | 'manual'

export interface ShopOrder {
  id: string
  title: string
  qty: number
  /** As the server words it. */
  status: string
  amountTl: number | null
  source: OrderSource
}

export type OrderFacts = Pick<ShopOrder, 'title' | 'qty' | 'amountTl'>

export interface ShopOrderList {
  items: ShopOrder[]
  error?: string
}

export interface NewShopOrder {
  /** The same for one filled-in form: a repeat is one order and gets the first answer. */
  key?: string
  title: string
  qty: number
  amountTl: number | null
  source: Exclude<OrderSource, 'store'>
  productId?: string
  /** The reference code at the end of the customer's WhatsApp message. */
  clickRef?: string
}

export const ORDER_FAULTS = {
  title: { tr: 'Ürünün ya da siparişin adını yaz.', en: 'Write the name of the product or order.' },
  qty: {
    tr: 'Adet, 1 ya da daha büyük bir tam sayı olmalı.',
    en: 'The quantity must be a whole number from 1.',
  },
  amountTl: { tr: 'Tutar eksi olamaz.', en: 'The amount cannot be negative.' },
} satisfies Record<string, Bilingual>

export function orderFaultOf({ title, qty, amountTl }: OrderFacts): keyof typeof ORDER_FAULTS | undefined {
  if (!title.trim()) return 'title'
  if (!Number.isSafeInteger(qty) || qty < 1) return 'qty'
  return amountTl !== null && amountTl < 0 ? 'amountTl' : undefined
}

export interface AddedOrder {
  attributedCampaign?: true
}

/** The list's anchor on the orders page. */
export const ORDER_LIST_ID = 'liste'

export const MAX_ORDER_TITLE_LENGTH = 200

export const ORDER_STATUSES = {
  new: { tr: 'Yeni', en: 'New' },
  preparing: { tr: 'Hazırlanıyor', en: 'Being prepared' },
  shipped: { tr: 'Kargoda', en: 'Shipped' },
  delivered: { tr: 'Teslim edildi', en: 'Delivered' },
  cancelled: { tr: 'İptal edildi', en: 'Cancelled' },
} satisfies Record<string, Bilingual>

export type OrderStatus = keyof typeof ORDER_STATUSES
