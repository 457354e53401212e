import { randomUUID } from 'node:crypto'
import {
  NOTIFICATION_PARAM,
  type NotificationItem,
  type NotificationProduct,
} from '#connections/notify/notification.ts'
import { type FamilySite, originOf } from '#core/config/hosts.ts'
import type { Bilingual } from '#core/config/locale.ts'
import type { Actor } from '#service/accounts/actor.ts'
import type { UserId } from '#service/store/owner.ts'
import { collection, transaction } from '#service/store/store.ts'

/** Kept in both languages: the reader's is known only when the inbox is opened. */
export interface Message {
  product: NotificationProduct
  title: Bilingual
  body?: Bilingual
  /** Where the thing itself is, on that product's site. */
  path: string
  severity?: 'critical' | 'info'
}

type Told = Message & Pick<NotificationItem, 'id' | 'createdAt' | 'readAt'>

const KEPT_ITEMS = 100

const SITES: Record<NotificationProduct, FamilySite> = {
  pelora: 'pelora',
  tarvik: 'tarvik',
  ads: 'ads',
  studio: 'maker',
}

const inbox = collection<Told, UserId>('notification', { sortBy: (told) => told.createdAt })

/** The one way in which a feature tells a person something. Answers the item's id. */
export function notify(userId: UserId, message: Message, now = new Date()): string {
  const id = randomUUID()
  inbox.put(userId, id, { ...message, id, createdAt: now.toISOString(), readAt: null })
  inbox.keepLatest(userId, KEPT_ITEMS)
  return id
}

function addressOf({ id, product, path, readAt }: Told): string {
  const url = new URL(path, originOf(SITES[product]))
  if (!readAt) url.searchParams.set(NOTIFICATION_PARAM, id)
  return url.href
}

/** Newest first. */
export function listNotifications({ userId, locale }: Actor): { items: NotificationItem[] } {
  const items = inbox.list(userId).map((told) => ({
    id: told.id,
    product: told.product,
    title: told.title[locale],
    body: told.body?.[locale] ?? '',
    url: addressOf(told),
    readAt: told.readAt,
    severity: told.severity ?? 'info',
    createdAt: told.createdAt,
  }))
  return { items }
}

/** No ids means all of them. */
export function markRead(userId: UserId, ids: string[], now = new Date()): { ok: true } {
  const due = inbox.list(userId).filter(({ id, readAt }) => !readAt && (!ids.length || ids.includes(id)))
  transaction(() => due.forEach((told) => inbox.put(userId, told.id, { ...told, readAt: now.toISOString() })))
  return { ok: true }
}
