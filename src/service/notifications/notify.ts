import { randomUUID } from 'node:crypto'
import type { NotificationItem } from '#connections/notify/notification.ts'
import type { Actor } from '#service/accounts/actor.ts'
import type { UserId, WorkspaceId } from '#service/store/owner.ts'
import { transaction } from '#service/store/store.ts'
import { addressOf, bell, dropOldest, holdsFor, type Message } from './items.ts'
import { readMarketingConsent } from './marketing-consent.ts'
import { queuePush } from './push/outbox.ts'
import { earliestPush } from './switches.ts'

export type { Message }

/** Takes back what is no longer so. */
export function withdraw(userId: UserId, tag: string): void {
  for (const { id } of bell.list(userId, { where: { tag } })) bell.remove(userId, id)
}

/** For somebody who leaves its team: what it told them leads nowhere now. */
export function forgetShop(userId: UserId, shop: WorkspaceId): void {
  for (const { id } of bell.list(userId, { where: { shop } })) bell.remove(userId, id)
}

/**
 * The one way in which a feature tells a person something. The bell gets it whatever the switches say, but for a
 * campaign without consent; they decide about the push. Answers the item's id, which is empty when there is none.
 */
export function notify(userId: UserId, message: Message, now = new Date()): string {
  const { kind, key, tag } = message
  if (kind === 'campaign' && !readMarketingConsent(userId).granted) return ''
  if (!holdsFor(userId, message)) return ''
  const [known] = key ? bell.list(userId, { where: { key } }) : []
  if (known) return known.id

  const told = { ...message, id: randomUUID(), createdAt: now.toISOString(), readAt: null }
  transaction(() => {
    if (tag) withdraw(userId, tag)
    bell.put(userId, told.id, told)
    dropOldest(userId)
    if (!told.isSilent) queuePush(userId, told, now)
  })
  return told.id
}

/** Rings for what came silently under this tag, unless they have seen it. */
export function ring(userId: UserId, tag: string): void {
  transaction(() => {
    for (const { isSilent, ...told } of bell.list(userId, { where: { tag, readAt: null } })) {
      if (isSilent) queuePush(userId, bell.put(userId, told.id, told), new Date())
    }
  })
}

/** What the bell says under this tag that they have not seen. */
export const unreadUnder = (userId: UserId, tag: string): Message | undefined =>
  bell.list(userId, { where: { tag, readAt: null } })[0]

export const isTold = (userId: UserId, tag: string) => bell.count(userId, { where: { tag } }) > 0

/**
 * Tells of a matter that grows, under its tag: it rings once, and again only after they have looked, or when it can no
 * longer wait for the morning. What is no news changes what the bell says, and nothing else.
 */
export function notifyOnce(userId: UserId, message: Message & { tag: string }, isNews: boolean): void {
  const [told] = bell.list(userId, { where: { tag: message.tag } })
  const now = new Date()
  const isPressing = told && earliestPush(userId, message, now) < earliestPush(userId, told, now)
  if (isPressing || (isNews && (!told || told.readAt))) notify(userId, message, now)
  else if (told) {
    const { id, createdAt, readAt } = told
    bell.put(userId, id, { ...message, id, createdAt, readAt })
  }
}

/** Newest first. */
export function listNotifications({ userId, locale }: Actor): { items: NotificationItem[] } {
  const items = bell
    .list(userId)
    .filter((told) => holdsFor(userId, told))
    .map((told) => ({
      id: told.id,
      product: told.product,
      title: told.title[locale],
      body: told.body?.[locale] ?? '',
      url: addressOf(told),
      readAt: told.readAt,
      severity: told.severity ?? 'info',
      isUrgent: told.isUrgent === true,
      createdAt: told.createdAt,
    }))
  return { items }
}

/** No ids means all of them. */
export function markRead(userId: UserId, ids: string[], now = new Date()): { ok: true } {
  const due = bell
    .list(userId, { where: { readAt: null } })
    .filter((told) => (ids.length ? ids.includes(told.id) : holdsFor(userId, told)))
  transaction(() => due.forEach((told) => bell.put(userId, told.id, { ...told, readAt: now.toISOString() })))
  return { ok: true }
}
