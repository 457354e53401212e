/*
 * Lists a workspace's connected stores and removes them, keeping the stock counts on its cards in
 * step. Both paths ask which cards would lose their last counting store: the list shows the number
 * as a warning for each store, and removal takes those counts back before it disconnects.
 */
import type { Actor } from '#service/accounts/actor.ts'
import { sourceOfStore } from '#service/products/card-sources.ts'
import { cards, type StoredCard, withStockOf } from '#service/products/cards.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { transaction } from '#service/store/store.ts'
import { requireRight } from '#service/team/rights.ts'
import { factsOf, withFlags } from '#shopdesk/products/product-card.ts'
import { STORE_PLATFORMS } from '#shopdesk/stores/store-platforms.ts'
import type { CommerceStore, CommerceStoreList } from '#shopdesk/stores/store.ts'
import { keeperOf, stockKeepersOf } from './stock-keepers.ts'
import { disconnectStore, storesOf } from './stores.ts'

/** The cards whose stock nobody would count, once only these stores are left. */
function uncountedWith(workspaceId: WorkspaceId, storesLeft: CommerceStore[]): StoredCard[] {
  const [counted, stillCounted] = [stockKeepersOf(workspaceId), stockKeepersOf(workspaceId, storesLeft)]
  // The stores left are among the connected ones, so their keys are among the counted ones too.
  // Equal sizes mean that no key was lost, and the cards need not be read.
  if (counted.size === stillCounted.size) return []
  return cards
    .list(workspaceId)
    .filter((card) => card.hasStock && keeperOf(counted, card) && !keeperOf(stillCounted, card))
}

export function listStores(workspaceId: WorkspaceId): CommerceStoreList {
  const stores = storesOf(workspaceId)
  const countedBy = (one: CommerceStore) =>
    uncountedWith(
      workspaceId,
      stores.filter((store) => store !== one),
    ).length
  return {
    stores: stores.map((store) => ({ ...store, countsAlone: countedBy(store) })),
    catalog: STORE_PLATFORMS,
  }
}

/**
 * Call it before the other stores go. Their last count would be told to customers for ever, so it is taken back. What
 * has sold out stays so, until somebody says otherwise.
 */
export function endStocksWith(workspaceId: WorkspaceId, storesLeft: CommerceStore[]): void {
  for (const card of uncountedWith(workspaceId, storesLeft)) {
    if (card.stockCount === 0) continue
    // Without the count the flags come out anew, and the card no longer has a stock to tell.
    const { stockCount: _count, ...facts } = factsOf(card)
    cards.put(workspaceId, card.id, { ...card, ...withFlags(facts) })
  }
  const sources = storesLeft.map(sourceOfStore)
  // Reads the cards again, so that the changes above are included. A card that another store still
  // counts may get a different number from it.
  for (const card of cards.list(workspaceId)) {
    const left = withStockOf(sources, card)
    if (left.stockCount !== card.stockCount) cards.put(workspaceId, card.id, left)
  }
}

export function removeStore(actor: Actor, id: string): { ok: true } {
  requireRight(actor, 'manage')
  const { workspaceId } = actor
  transaction(() => {
    // Both steps share one transaction. In the other order the removed store would already be gone
    // from the comparison, and no card would be found.
    endStocksWith(
      workspaceId,
      storesOf(workspaceId).filter((store) => store.id !== id),
    )
    disconnectStore(workspaceId, id)
  })
  return { ok: true }
}
