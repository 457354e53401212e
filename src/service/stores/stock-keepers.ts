import { storeProductsOf } from '#service/sandbox/store-products.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { storesOf } from './stores.ts'

/** The names of the connected stores that count a stock, by the SKU that it is of. */
export function stockKeepersOf(
  workspaceId: WorkspaceId,
  stores = storesOf(workspaceId),
): Map<string, string> {
  const counted = stores.flatMap((store) =>
    storeProductsOf({ workspaceId, store }).flatMap(({ sku, stock }) =>
      stock === undefined ? [] : [[sku, store.label] as const],
    ),
  )
  return new Map(counted)
}
