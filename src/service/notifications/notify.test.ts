/*
 * Checks what the bell keeps and shows: language, order, address, the limit on kept items and the
 * read mark. Each test makes its own people, so the items of one do not count in another.
 */
import { expect, test } from 'vitest'
import { makeActor } from '#tests/kit/make-actor.ts'
import { bell } from './items.ts'
import { listNotifications, markRead, type Message, notify } from './notify.ts'

const ORDER: Message = {
  product: 'tarvik',
  title: { tr: 'Yeni sipariş', en: 'New order' },
  path: '/siparisler?no=7',
  isOpen: false,
}

test('an item comes in the reader’s language, newest first, and leads to its own site', () => {
  const reader = makeActor({ locale: 'en' })
  notify(reader.userId, ORDER, new Date('2026-01-01'))
  const id = notify(reader.userId, ORDER, new Date('2026-01-02'))
  const [newest] = listNotifications(reader).items
  expect(newest).toMatchObject({ id, title: 'New order', readAt: null })
  // The unread item carries its id as nid in the address, after the path's own query.
  expect(newest?.url).toMatch(new RegExp(`//ardena\\.[^/]+/siparisler\\?no=7&nid=${id}$`))
})

test('a month of orders pushes out no question that still waits for its answer', () => {
  const { userId } = makeActor()
  const question = notify(userId, { ...ORDER, isOpen: true }, new Date('2026-01-01'))
  // Open and other items are counted apart, 100 each: the 120 orders shrink to 100, and the older
  // question remains, which makes 101.
  for (let count = 0; count < 120; count++) notify(userId, ORDER, new Date('2026-01-31'))
  const told = bell.list(userId).map(({ id }) => id)
  expect([told.length, told.includes(question)]).toEqual([101, true])
})

test('people mark their own items only, one by one or all at once', () => {
  const [reader, stranger] = [makeActor(), makeActor()]
  const [first, second] = [notify(reader.userId, ORDER), notify(reader.userId, ORDER)]
  const unread = () => listNotifications(reader).items.flatMap((item) => (item.readAt ? [] : item.id))

  markRead(stranger.userId, [first])
  // An empty list means all, but all of the stranger's own items, so the reader's two stay unread.
  markRead(stranger.userId, [])
  expect(unread()).toHaveLength(2)
  markRead(reader.userId, [first])
  expect(unread()).toEqual([second])
  markRead(reader.userId, [])
  expect(unread()).toEqual([])
})
