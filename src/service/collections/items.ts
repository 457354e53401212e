/*
 * Stores the items of all collections, and changes or removes them in groups chosen by their
 * fields. It is separate from the collections themselves, which import it.
 */
import type { CollectionItem, NewItem } from '#collections/collection.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import type { Where } from '#service/store/selection.ts'
import { collection } from '#service/store/store.ts'

interface StoredItem extends CollectionItem, NewItem {
  collectionId: string
  addedAt: string
}

export const items = collection<StoredItem>('collection-item', { sortBy: (item) => item.addedAt })

/**
 * Points the items at another post under their old ids. As addedAt is kept, each stays in its
 * collection at the same place in the order.
 */
export function movePostItems(workspaceId: WorkspaceId, fromPostId: string, ref: string): void {
  for (const item of items.list(workspaceId, { where: { kind: 'post', ref: fromPostId } }))
    items.put(workspaceId, item.id, { ...item, ref })
}

export function removeItems(workspaceId: WorkspaceId, where: Where<StoredItem>): void {
  for (const { id } of items.list(workspaceId, { where })) items.remove(workspaceId, id)
}
