/*
 * Follows permissions through simulated days: renewal, the warning before an end, the loss and the
 * reconnection. The clock is moved by hand and the job is run directly, then the tests compare
 * what the bell holds (`told`) with what the shell summary shows (`hints`). A loss should appear
 * in one of the two, not in both.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { DAY_MS } from '#locale/dates.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { listCustomers } from '#service/inbox/customers.ts'
import { countUnanswered, readInbox } from '#service/inbox/inbox.ts'
import { listNotifications } from '#service/notifications/notify.ts'
import { SERVICE } from '#service/store/owner.ts'
import { makeActor } from '#tests/kit/make-actor.ts'
import { makeInbox } from '#tests/kit/make-inbox.ts'
import { makeJob } from '#tests/kit/make-job.ts'
import { link } from '#tests/kit/make-shop.ts'
import { disconnect, linkAccount, listConnections } from './connections.ts'
import { seed } from './ended-permissions.seed.ts'
import { endPermission, permissionJob } from './permissions.ts'
import { handlers } from './reconnect.handlers.ts'

// Only Date is faked. A permission given at this start runs 60 days, to 28 February 2027.
beforeEach(() => void vi.useFakeTimers({ toFake: ['Date'], now: Date.parse('2026-12-30T09:00Z') }))
afterEach(() => void vi.useRealTimers())

const look = () => permissionJob.run(makeJob(SERVICE, null))
/**
 * The job looks once after each day, as in a service that keeps running. It is not awaited, so the
 * tests count on its work being done when the call returns.
 */
function passDays(days: number): void {
  for (let day = 0; day < days; day++) {
    vi.setSystemTime(Date.now() + DAY_MS)
    void look()
  }
}
/**
 * One jump and a single look at its end, so whatever fell due in between is found late.
 */
function serviceIsOffFor(days: number): void {
  vi.setSystemTime(Date.now() + days * DAY_MS)
  void look()
}
const told = (shop: Actor) => listNotifications(shop).items.map(({ title }) => title)
const hints = (shop: Actor) => handlers.summary!(shop).notices!.map(({ title }) => title)

test('Instagram and Threads hold for a year in which nobody looks, and messages come in', () => {
  const { shop, write } = makeInbox()
  linkAccount(shop.workspaceId, 'threads', 'firin')
  // With 60 days given, the look on day 30 finds 30 left and renews to day 90, and so on through
  // the year.
  passDays(365)
  write('Açık mısınız?')
  expect([countUnanswered(shop.workspaceId), told(shop), hints(shop)]).toEqual([1, [], []])
})

test('after a long stop the owner is told once, and what had come before stays', () => {
  const { shop, handle, write } = makeInbox()
  serviceIsOffFor(59)
  write('Börek var mı?')
  // The look on day 59 renewed to day 119. This one comes on day 129, ten days too late to renew.
  serviceIsOffFor(70)
  passDays(3)
  expect([told(shop), hints(shop)]).toEqual([['Instagram bağlantısı koptu'], []])
  expect(listNotifications(shop).items[0]?.body).toContain('mesajları da gelmiyor')

  // Written while the account is disconnected: Okan stays out of the lists until the account is
  // linked again below.
  write('Kaça kadar açıksınız?', { name: 'Okan' })
  expect(listCustomers(shop.workspaceId, '')).toMatchObject([{ name: 'Elif', unreplied: 1 }])
  expect(readInbox(shop)).toMatchObject({
    items: [{ text: 'Börek var mı?' }],
    metaPending: false,
    syncNote: expect.stringContaining('yeni mesaj'),
  })

  linkAccount(shop.workspaceId, 'instagram', handle)
  expect(told(shop)).toEqual([])
  expect(readInbox(shop)).toMatchObject({ items: [{ senderName: 'Okan' }, {}], syncNote: '' })
  expect(countUnanswered(shop.workspaceId)).toBe(1)
})

test('the end of one that cannot be renewed is told once in the week before, and once it has come', () => {
  const shop = makeActor()
  linkAccount(shop.workspaceId, 'linkedin', 'firin')
  // Day 52 leaves eight days, which is too early for a warning; day 53 leaves seven and brings it.
  passDays(52)
  expect(told(shop)).toEqual([])
  passDays(1)
  const { items } = listNotifications(shop)
  expect(items).toMatchObject([{ title: "LinkedIn izni 28 Şubat'ta bitiyor" }])
  passDays(6)
  expect(listNotifications(shop).items).toEqual(items)
  passDays(10)
  // The loss stands alone because it shares its tag with the warning.
  expect(told(shop)).toEqual(['LinkedIn bağlantısı koptu'])
  disconnect(shop, 'linkedin')
  expect(told(shop)).toEqual([])
})

test('a permission that is taken back ends at once for each shop that holds one, and what an earlier release left is no news', () => {
  const [shop, other] = [makeActor(), makeActor()]
  for (const { workspaceId } of [shop, other]) linkAccount(workspaceId, 'threads', 'firin')
  // The first shop is ended twice on purpose: the second call must not tell its owner again.
  for (const { workspaceId } of [shop, shop, other]) endPermission(workspaceId, 'threads')
  passDays(70)
  for (const one of [shop, other]) expect(told(one)).toEqual(['Threads bağlantısı koptu'])

  const older = makeActor()
  link(older, 'instagram', { tokenExpiresAt: '2026-12-01T09:00:00.000Z' })
  // The seed marks the account without a notification. The job then passes over it, so the loss
  // shows as a hint only.
  void seed(undefined as never)
  passDays(1)
  expect([told(older), hints(older)]).toEqual([[], ['Instagram bağlantısı koptu']])
  expect(listConnections(older.workspaceId)).toMatchObject([{ needsReconnect: true }])
})
