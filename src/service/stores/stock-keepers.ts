import { keysOfCard, keysOfProduct, sourceOfStore } from '#service/products/card-sources.ts'
import type { StoredCard } from '#service/products/cards.ts'
import { storeProductsOf } from '#service/sandbox/store-products.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { storesOf } from './stores.ts'

/** The names of the connected stores that count a stock, by all keys of the product that it is of. */
export function stockKeepersOf(
  workspaceId: WorkspaceId,
  stores = storesOf(workspaceId),
): Map<string, string> {
  const counted = stores.flatMap((store) =>
    storeProductsOf({ workspaceId, store })
      .filter(({ stock }) => stock !== undefined)
      .flatMap((product) => keysOfProduct(sourceOfStore(store), product))
      .map((key) => [key, store.label] as const),
  )
  return new Map(counted)
}

/** The store that counts a card's stock. */
export const keeperOf = (keepers: Map<string, string>, card: StoredCard): string | undefined =>
  keysOfCard(card)
    .map((key) => keepers.get(key))
    .find(Boolean)
