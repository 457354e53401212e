/*
 * Lets a shop gather its own posts and stock photos into named collections. Collections and items
 * are stored apart and joined by collectionId, and every read and write is bound to a workspace,
 * so an id from another shop finds nothing. An item holds a reference rather than a copy of the
 * post, whose picture is looked up when it is shown. New items are checked before they are stored;
 * adding one twice changes nothing.
 */
import { randomUUID } from 'node:crypto'
import type {
  CollectionItem,
  CollectionSummary,
  Creation,
  NewItem,
  PostThumb,
} from '#collections/collection.ts'
import { isStockPhotoUrl, proxyAddress } from '#collections/stock/stock-photo.ts'
import type { Locale } from '#core/config/locale.ts'
import { findPost } from '#service/posts/posts.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { collection, transaction } from '#service/store/store.ts'
import { items, removeItems } from './items.ts'

const NAME_TAKEN = {
  tr: 'Bu adda bir koleksiyon zaten var.',
  en: 'A collection of that name already exists.',
}

const collections = collection<{ id: string; name: string; createdAt: string }>('collection', {
  sortBy: ({ createdAt }) => createdAt,
})

/** Newest first. */
export function listItems(workspaceId: WorkspaceId, collectionId: string): CollectionItem[] {
  // Passes on only the fields of a CollectionItem; the collection's id, the time added and the
  // credit stay in the store.
  return items
    .list(workspaceId, { where: { collectionId } })
    .map(({ id, kind, ref, thumb }) => ({ id, kind, ref, thumb }))
}

/**
 * Expects the items newest first and takes the first picture that is not empty. The iterator is
 * lazy, so posts are looked up only until one is found. A post that is gone or has no picture is
 * passed over, and with no picture at all the cover is an empty string.
 */
function coverOf(workspaceId: WorkspaceId, held: CollectionItem[]): string {
  const pictureOf = ({ kind, ref, thumb }: CollectionItem) =>
    kind === 'post' ? findPost(workspaceId, ref)?.thumbnail : thumb || proxyAddress(ref)
  return held.values().map(pictureOf).find(Boolean) ?? ''
}

/** Newest first. */
export function listCollections(workspaceId: WorkspaceId): CollectionSummary[] {
  // Reads the items once for all collections. Grouping keeps their order, so each group is still
  // newest first for coverOf. An empty collection has no group, hence the fallback below.
  const itemsOf = Map.groupBy(items.list(workspaceId), ({ collectionId }) => collectionId)
  return collections.list(workspaceId).map(({ id, name }) => {
    const held = itemsOf.get(id) ?? []
    return { id, name, count: held.length, thumb: coverOf(workspaceId, held) }
  })
}

export function createCollection(
  workspaceId: WorkspaceId,
  { name, locale }: { name: string; locale: Locale },
): Creation {
  // Always compared by Turkish rules, whatever the user's language: locale only chooses the
  // message. With other rules "I" would become "i" and "KIŞ" would not match "Kış".
  const taken = collections.list(workspaceId).map((known) => known.name.toLocaleLowerCase('tr'))
  if (taken.includes(name.toLocaleLowerCase('tr'))) return { ok: false, message: NAME_TAKEN[locale] }
  const id = randomUUID()
  collections.put(workspaceId, id, { id, name, createdAt: new Date().toISOString() })
  return { ok: true, id }
}

export function deleteCollection(workspaceId: WorkspaceId, id: string): { ok: true } {
  // In one transaction, so that no items stay behind pointing to a collection that is gone.
  transaction(() => {
    removeItems(workspaceId, { collectionId: id })
    collections.remove(workspaceId, id)
  })
  return { ok: true }
}

/** Whatever is kept here is loaded by the browser of everybody in the shop. */
function isStockThumb(thumb: string): boolean {
  // A thumb without a "?" gives no parameter, so proxied is null and only a direct stock address
  // can pass.
  const proxied = new URLSearchParams(thumb.split('?')[1]).get('u')
  // Building the proxy address again and comparing all of it refuses another host or an added
  // parameter, even when "u" itself is a stock photo.
  return isStockPhotoUrl(thumb) || (isStockPhotoUrl(proxied) && proxyAddress(proxied) === thumb)
}

function canBeKept(workspaceId: WorkspaceId, { kind, ref, thumb }: NewItem): boolean {
  // The lookup is limited to this workspace, so another shop's post counts as missing.
  if (kind === 'post') return findPost(workspaceId, ref) !== undefined
  return isStockPhotoUrl(ref) && (!thumb || isStockThumb(thumb))
}

/** What a collection holds already is not added again, and counts as added. */
export function addToCollection(
  workspaceId: WorkspaceId,
  item: NewItem & { collectionId: string },
): { ok: boolean } {
  const { collectionId, kind, ref, thumb = '', credit } = item
  if (!collections.get(workspaceId, collectionId) || !canBeKept(workspaceId, item)) return { ok: false }
  // Sameness means the same collection, kind and ref. A different thumb or credit neither makes a
  // second item nor updates the first.
  if (items.count(workspaceId, { where: { collectionId, kind, ref } }) === 0) {
    const id = randomUUID()
    const addedAt = new Date().toISOString()
    // Spreading false adds nothing, so a post is stored without a thumb or credit, and a thumb
    // sent along with it is dropped.
    items.put(workspaceId, id, {
      id,
      collectionId,
      kind,
      ref,
      addedAt,
      ...(kind === 'stock' && { thumb, credit }),
    })
  }
  return { ok: true }
}

export function removeItem(workspaceId: WorkspaceId, id: string): { ok: true } {
  items.remove(workspaceId, id)
  return { ok: true }
}

export function thumbsOf(workspaceId: WorkspaceId, postIds: string[]): Record<string, PostThumb> {
  // Ids without a post in this workspace are dropped by the empty array, so the result may have
  // fewer entries than were asked for.
  const posts = postIds.flatMap((id) => findPost(workspaceId, id) ?? [])
  return Object.fromEntries(
    posts.map((post) => [post.id, { thumb: post.thumbnail, title: post.productName ?? '' }]),
  )
}
