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
