/*
 * Covers orders typed in through addOrder and those of a store through addStoreOrder, read back
 * from the list, the weekly count and the team's notices. Times are passed in, counted from NOW,
 * so the order of rows and the age limits can be tested to the millisecond.
 */
import { expect, test } from 'vitest'
import { DAY_MS } from '#locale/dates.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { recordVisit } from '#service/bio/visits.ts'
import { listNotifications, markRead } from '#service/notifications/notify.ts'
import { saveCards } from '#service/products/cards.ts'
import type { NewShopOrder } from '#shopdesk/orders/order.ts'
import { makeActor, makeMember } from '#tests/kit/make-actor.ts'
import { makeShopWithBioPage } from '#tests/kit/make-bio-page.ts'
import { addOrder, addStoreOrder, countOrdersOfWeek, listOrders } from './orders.ts'

/**
 * The spaces around the title are there to be trimmed, and the price of 0 must not turn into null.
 */
const SIMIT: NewShopOrder = { title: ' Simit ', qty: 2, amountTl: 0, source: 'manual' }
const NOW = new Date('2027-03-01T09:00:00Z')
const later = (ms: number) => new Date(NOW.getTime() + ms)
const cardOf = (shop: Actor) => saveCards(shop.workspaceId, [{ name: 'Kupa' }])[0]!.id

test("a member's order stands in the shop's list, newest first and in the reader's language", () => {
  const shop = makeActor({ locale: 'en' })
  addOrder(shop, SIMIT, NOW)
  // Sent as 'manual', but the product card makes it a 'catalog' order.
  addOrder(makeMember(shop), { ...SIMIT, title: 'Kupa', amountTl: null, productId: cardOf(shop) }, later(1))
  expect(listOrders(shop).items).toMatchObject([
    { title: 'Kupa', amountTl: null, source: 'catalog', status: 'New' },
    { title: 'Simit', qty: 2, amountTl: 0, source: 'manual' },
  ])
  expect(listOrders(makeActor()).items).toEqual([])

  // These start 2 ms after NOW, later than the first two orders; 250 and 2 make 252, so the list
  // is not cut short.
  for (let count = 1; count <= 250; count++) addOrder(shop, SIMIT, later(count + 1))
  expect(listOrders(shop).items, 'whatever came since').toHaveLength(252)
})

test.each<[Partial<NewShopOrder>, string]>([
  [{ title: '  ' }, 'adını yaz'],
  [{ qty: 0 }, 'tam sayı'],
  [{ qty: 1.5 }, 'tam sayı'],
  [{ amountTl: -1 }, 'eksi olamaz'],
  [{ productId: cardOf(makeActor()) }, 'kartı bulunamadı'],
])('an order with %j is refused', (fault, sentence) => {
  // The card in the last case belongs to another shop, so a product id that exists is still
  // refused. After each refusal the list must be empty.
  const shop = makeActor()
  expect(() => addOrder(shop, { ...SIMIT, ...fault })).toThrow(sentence)
  expect(listOrders(shop).items).toEqual([])
})

// The limit is inclusive: exactly 30 days still links the order, one millisecond more does not.
test.each([
  ['a campaign', '?utm_campaign=bahar', 30 * DAY_MS, true],
  ['an advertisement', '?gclid=abc', 0, true],
  ['a link followed in Instagram', '?fbclid=abc', 0, false],
  ['a source alone', '?utm_source=instagram', 0, false],
  ['a campaign over 30 days ago', '?utm_campaign=bahar', 30 * DAY_MS + 1, false],
])('the code of %s', (_case, search, age, isLinked) => {
  const { shop, slug } = makeShopWithBioPage()
  // Put in lower case to show that a code is matched whatever its case.
  const clickRef = recordVisit({ slug, search }, NOW).ref!.toLowerCase()
  const stranger = makeShopWithBioPage().shop

  // Another shop's code earns nothing but does not stop the order. It is tried first, which also
  // shows that a stranger's use does not spend the code.
  expect(addOrder(stranger, { ...SIMIT, clickRef }, NOW)).toEqual({})
  expect(addOrder(shop, { ...SIMIT, clickRef }, later(age))).toEqual(
    isLinked ? { attributedCampaign: true } : {},
  )
  expect([listOrders(stranger).items.length, listOrders(shop).items.length]).toEqual([1, 1])
})

test('a repeat is one order and gets the first answer', () => {
  const { shop, slug } = makeShopWithBioPage()
  const order = { ...SIMIT, key: 'form', clickRef: recordVisit({ slug, search: '?gclid=1' }, NOW).ref! }
  addOrder(shop, order, NOW)
  // After 31 days the code is too old to link a new order, so true can only be the answer kept
  // from the first time.
  expect(addOrder(shop, order, later(31 * DAY_MS))).toEqual({ attributedCampaign: true })
  expect(listOrders(shop).items).toHaveLength(1)
})

test("a store's order is made once, told to the team once, and counts for seven days", () => {
  const shop = makeActor()
  const helper = makeActor()
  const order = { key: '1001', title: 'Kupa', qty: 3, amountTl: 750 }
  // The helper's own shop gets an order before the helper joins the team. It must show up neither
  // in the team's count nor among the helper's notices below.
  addStoreOrder(helper.workspaceId, { ...order, title: 'Kendi dükkânının siparişi' }, NOW)
  makeMember(shop, 'preparer', helper)
  // Null means that no store order has come yet; once one has, a week without orders gives 0.
  expect(countOrdersOfWeek(shop.workspaceId, NOW)).toBeNull()
  addStoreOrder(shop.workspaceId, order, NOW)
  addStoreOrder(shop.workspaceId, order, NOW)

  expect(listOrders(shop).items).toMatchObject([{ title: 'Kupa', source: 'store' }])
  for (const person of [shop, helper])
    expect(listNotifications(person).items).toMatchObject([
      { title: 'Yeni sipariş', body: '3 × Kupa (750 TL)' },
    ])
  // An order exactly seven days old still counts, one of eight days does not.
  expect([7, 8].map((days) => countOrdersOfWeek(shop.workspaceId, later(days * DAY_MS)))).toEqual([1, 0])
})

test('of a weekend’s orders, those that nobody has looked at are one notice', () => {
  const shop = makeActor()
  const order = (title: string) =>
    addStoreOrder(shop.workspaceId, { key: title, title, qty: 1, amountTl: 120 }, NOW)
  order('Kupa')
  // Kupa's notice is read before the others arrive, so the next one gathers only Sabun and Mum,
  // the newest first and under the plural title.
  markRead(shop.userId, [])
  for (const title of ['Sabun', 'Mum']) order(title)
  expect(listNotifications(shop).items.map(({ title, body }) => [title, body])).toEqual([
    ['Yeni siparişler', '1 × Mum (120 TL), 1 × Sabun (120 TL)'],
  ])
})
