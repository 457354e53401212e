import {
  NOTIFICATION_PARAM,
  type NotificationItem,
  type NotificationProduct,
} from '#connections/notify/notification.ts'
import type { MessageKind } from '#connections/notify/preferences.ts'
import { type FamilySite, originOf } from '#core/config/hosts.ts'
import type { Bilingual } from '#core/config/locale.ts'
import type { UserId } from '#service/store/owner.ts'
import { collection } from '#service/store/store.ts'

/** Kept in both languages: the reader's is known only when the inbox is opened. */
export interface Message {
  product: NotificationProduct
  title: Bilingual
  body?: Bilingual
  /** Where the thing itself is, on that product's site. */
  path: string
  /** It tells how something has ended, and stays when that is gone. */
  isEnd?: true
  /** Only what is critical rings at night. */
  severity?: 'critical' | 'info'
  /** Interrupts them once, wherever they are, since what stands on their screen is no longer so. */
  isUrgent?: true
  /** Names the switch that decides about its push. Without one, the device's switch alone does. */
  kind?: MessageKind
  /** Makes it unique: a person is not told the same key again. The staff see it, so it holds no address. */
  key?: string
  /** It takes the place of an earlier message with this tag, in the bell and on the device. */
  tag?: string
}

export type Told = Message & Pick<NotificationItem, 'id' | 'createdAt' | 'readAt'>

export const KEPT_ITEMS = 100

const SITES: Record<NotificationProduct, FamilySite> = {
  pelora: 'pelora',
  tarvik: 'tarvik',
  ads: 'ads',
  studio: 'maker',
}

export const inbox = collection<Told, UserId>('notification', { sortBy: (told) => told.createdAt })

/** Forgets what leads to a page that is gone. What stays leads to `instead`. */
export function closePath(userId: UserId, path: string, instead: string): void {
  for (const told of inbox.list(userId, { where: { path } })) {
    if (told.isEnd) inbox.put(userId, told.id, { ...told, path: instead })
    else inbox.remove(userId, told.id)
  }
}

export function addressOf({ id, product, path, readAt }: Told): string {
  const url = new URL(path, originOf(SITES[product]))
  if (!readAt) url.searchParams.set(NOTIFICATION_PARAM, id)
  return url.href
}
