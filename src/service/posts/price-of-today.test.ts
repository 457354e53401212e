/*
 * Checks which sums in a caption change to a product's new price, and that other products' and
 * couriers' sums stay.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { saveCards } from '#service/products/cards.ts'
import { makeShopWithPost } from '#tests/kit/make-shop.ts'
import { priceUpdater } from './price-of-today.ts'

// Only Date is faked, so real timers keep running for the asynchronous setup.
beforeEach(() => void vi.useFakeTimers({ toFake: ['Date'], now: Date.parse('2027-03-01T09:00Z') }))
afterEach(() => void vi.useRealTimers())

// In the fourth row no product stands between the two sums, so the second also counts as the
// table's.
test.each([
  ['Masa 4500, kurye 200 TL', 'Masa 5.200 TL, kurye 200 TL'],
  ['Kurye 4500 TL, masa takımımız 4.500 TL', 'Kurye 4500 TL, masa takımımız 5.200 TL'],
  ['Sandalye 4500, masa 4500 TL. Kapora 500 TL', 'Sandalye 4500, masa 5.200 TL. Kapora 500 TL'],
  ['Masa 4500₺. Yalnız bu hafta 4500₺!', 'Masa 5.200 TL. Yalnız bu hafta 5.200 TL!'],
  ['Sandalye: 4500\nMasa 🪑 4500', 'Sandalye: 4500\nMasa 🪑 5.200 TL'],
  ['Masa şimdi %10 indirimli', 'Masa şimdi %10 indirimli'],
])('once the table costs 5.200 TL, “%s” reads “%s”', async (caption, updated) => {
  const { shop, post } = await makeShopWithPost({ productName: 'Masa', caption })
  const price = (name: string, priceTl: number) => saveCards(shop.workspaceId, [{ name, priceTl }])
  price('Sandalye', 4500)
  // Both cost 4500 at first, so only the words before a sum tell whose it is.
  price('Masa', 4500)
  vi.setSystemTime('2027-03-02T09:00Z')
  price('Masa', 5200)
  expect(priceUpdater(shop.workspaceId, post)(caption)).toBe(updated)
})
