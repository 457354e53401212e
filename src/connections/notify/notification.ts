import { isRecord } from '#core/config/is-record.ts'
import { safeHref } from '#core/config/safe-href.ts'

/** One inbox serves the whole family. In the order of the filter. */
export const NOTIFICATION_PRODUCTS = {
  pelora: 'Pelora',
  tarvik: 'Ardena',
  ads: 'Sonvel',
  studio: 'Dovrel Works',
}

export type NotificationProduct = keyof typeof NOTIFICATION_PRODUCTS
export type NotificationFilter = NotificationProduct | 'all'

/** An address that carries an item's id under this name marks the item as read when it is opened. */
export const NOTIFICATION_PARAM = 'nid'

export interface NotificationItem {
  id: string
  product: NotificationProduct
  title: string
  body: string
  /** Empty when it leads nowhere. */
  url: string
  readAt: string | null
  /** `critical` is urgent; anything else is ordinary. */
  severity: string
  /** To be told at once, and not only by the bell. */
  isUrgent: boolean
  createdAt: string
}

const textOf = (value: unknown) => (typeof value === 'string' ? value : '')

function itemOf(value: unknown): NotificationItem[] {
  if (!isRecord(value) || !textOf(value.id) || !textOf(value.title)) return []
  const product = textOf(value.product)
  return [
    {
      id: textOf(value.id),
      product: Object.hasOwn(NOTIFICATION_PRODUCTS, product) ? (product as NotificationProduct) : 'studio',
      title: textOf(value.title),
      body: textOf(value.body),
      url: safeHref(value.url) ?? '',
      readAt: textOf(value.readAt) || null,
      severity: textOf(value.severity),
      isUrgent: value.isUrgent === true,
      createdAt: textOf(value.createdAt),
    },
  ]
}

/** An answer without a list fails, so that the last good one stays on screen. */
export function readNotifications(answer: unknown): NotificationItem[] {
  if (!isRecord(answer) || !Array.isArray(answer.items)) throw new Error('The inbox has an unknown shape.')
  return answer.items.flatMap(itemOf)
}

export function countUnread(items: NotificationItem[]): number {
  return items.filter((item) => !item.readAt).length
}

export function filterByProduct(items: NotificationItem[], filter: NotificationFilter): NotificationItem[] {
  return filter === 'all' ? items : items.filter((item) => item.product === filter)
}

export function productsOf(items: NotificationItem[]): NotificationProduct[] {
  const products = Object.keys(NOTIFICATION_PRODUCTS) as NotificationProduct[]
  return products.filter((product) => items.some((item) => item.product === product))
}

export function notificationTitle(product: NotificationProduct, title: string): string {
  return `${NOTIFICATION_PRODUCTS[product]} · ${title}`
}
