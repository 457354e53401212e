import { randomUUID } from 'node:crypto'
import type { Actor } from '#service/accounts/actor.ts'
import type { ShopStore } from '#service/sandbox/store-products.ts'
import { connectStore, storesOf } from '#service/stores/stores.ts'

/** A store of this platform at an address of its own, connected to the shop. */
export async function makeStore(shop: Actor, storeId: string): Promise<ShopStore> {
  const shopUrl = storeId === 'trendyol' ? '123456' : `m${randomUUID()}.example`
  await connectStore(shop, { storeId, shopUrl, token: 'secret-key', extra: 'secret-too' })
  const store = storesOf(shop.workspaceId).find((each) => each.shopUrl === shopUrl)!
  return { workspaceId: shop.workspaceId, store }
}
