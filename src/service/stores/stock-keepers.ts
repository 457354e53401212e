import { codeKey, codeKeysOf, sourceOfStore } from '#service/products/card-sources.ts'
import type { StoredCard } from '#service/products/cards.ts'
import { storeProductsOf } from '#service/sandbox/store-products.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { storesOf } from './stores.ts'

/** The names of the connected stores that count a stock, by the SKU that it is of: in this store, and in any. */
export function stockKeepersOf(
  workspaceId: WorkspaceId,
  stores = storesOf(workspaceId),
): Map<string, string> {
  const counted = stores.flatMap((store) =>
    storeProductsOf({ workspaceId, store }).flatMap(({ sku, stock }) =>
      stock === undefined
        ? []
        : [sku, codeKey(sourceOfStore(store), sku)].map((key) => [key, store.label] as const),
    ),
  )
  return new Map(counted)
}

/** The store that counts a card's stock. */
export const keeperOf = (keepers: Map<string, string>, card: StoredCard): string | undefined =>
  codeKeysOf(card)
    .map((key) => keepers.get(key))
    .find(Boolean)
