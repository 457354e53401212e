/*
 * Checks that two shops on one device keep separate records under the same key.
 */
import { expect, test } from 'vitest'
import type { Entitlement } from './account.ts'
import { noteFirstShop, shopStorage } from './shop-storage.ts'

test('each shop has its own, and what an earlier release left is of the first to sign in', () => {
  const [bakery, florist] = [{ shopId: 'bakery' }, { shopId: 'florist' }] as [Entitlement, Entitlement]
  const logos = () => [bakery, florist].map((shop) => shopStorage(shop).read('logo'))
  // Written under the plain key before a first shop is noted, as an earlier release would have
  // left it.
  localStorage.setItem('logo', 'TAŞ FIRIN')
  noteFirstShop(bakery)
  expect(logos()).toEqual(['TAŞ FIRIN', null])
  // Bakery holds the plain key, so this goes to 'logo-florist' and bakery's logo stays.
  shopStorage(florist).write('logo', 'SELİN')
  expect(logos()).toEqual(['TAŞ FIRIN', 'SELİN'])
})
