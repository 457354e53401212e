/*
 * Checks that stockAlerts sorts sold-out products by their latest order, whether it was entered in
 * the shop or came from a store.
 */
import { expect, test } from 'vitest'
import { addOrder, addStoreOrder } from '#service/orders/orders.ts'
import { makeActor } from '#tests/kit/make-actor.ts'
import { saveCards } from './cards.ts'
import { stockAlerts } from './stock-guard.ts'

test('of all that has sold out, what customers ordered last is told first', () => {
  const shop = makeActor()
  const names = ['Topaç', 'Kukla', 'Satranç', 'Uçurtma']
  const [, kukla, satranc] = saveCards(
    shop.workspaceId,
    names.map((name) => ({ name, stockCount: 0 })),
  )
  const facts = { qty: 1, amountTl: null }
  const productId = satranc!.id
  // Oldest first, Satranç gets place 0 and Kukla 1, and cards without an order get -1, so Kukla
  // leads.
  addOrder(shop, { ...facts, title: 'Satranç', source: 'catalog', productId }, new Date(Date.now() - 60_000))
  addStoreOrder(shop.workspaceId, { ...facts, key: '1', title: 'Kukla', productCardId: kukla!.id })
  expect(stockAlerts(shop.workspaceId).soldOut.slice(0, 2)).toEqual(['Kukla', 'Satranç'])
})
