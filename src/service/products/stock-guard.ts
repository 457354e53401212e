import type { Post } from '#posts/post.ts'
import { recordRun } from '#service/automation/runs.ts'
import { findPost } from '#service/posts/posts.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { collection } from '#service/store/store.ts'
import { stockKeepersOf } from '#service/stores/stock-keepers.ts'
import { type StockAlerts, stockState } from '#shopdesk/products/product-card.ts'
import { cards, type StoredCard } from './cards.ts'
import { productKey } from './product-key.ts'

const skippedPosts = collection<{ postId: string; at: string }>('skipped-post', { sortBy: ({ at }) => at })

const isOut = (card: Parameters<typeof stockState>[0]) => stockState(card) === 'out'

/** By name. A post names no colour, so its product is sold out only when every card of that name is. */
function soldOutCards(workspaceId: WorkspaceId): Map<string, StoredCard> {
  const all = cards.list(workspaceId)
  const soldOut = new Map(all.filter(isOut).map((card) => [productKey(card.name), card]))
  for (const card of all) if (!isOut(card)) soldOut.delete(productKey(card.name))
  return soldOut
}

/** Asked when a planned post is due: true when it must not go out, which is then noted for the Today board. */
export function holdBackIfSoldOut(workspaceId: WorkspaceId, { id, productName }: Post): boolean {
  const isSoldOut = soldOutCards(workspaceId).has(productKey(productName ?? ''))
  if (isSoldOut) skippedPosts.put(workspaceId, id, { postId: id, at: new Date().toISOString() })
  recordRun(workspaceId, 'stock_guard', isSoldOut ? 1 : 0)
  return isSoldOut
}

export function forgetSkip(workspaceId: WorkspaceId, postId: string): void {
  skippedPosts.remove(workspaceId, postId)
}

/** A skipped post stands here for as long as it is the draft that the guard left. */
export function stockAlerts(workspaceId: WorkspaceId): StockAlerts {
  const soldOut = soldOutCards(workspaceId)
  const stores = stockKeepersOf(workspaceId)
  const correctable = [...soldOut.values()].filter(({ sku = '' }) => !stores.has(sku))
  const skipped = skippedPosts.list(workspaceId).flatMap(({ postId }) => {
    const post = findPost(workspaceId, postId)
    if (post?.status !== 'review') return []
    const productName = post.productName ?? ''
    return { id: post.id, productName, isBack: !soldOut.has(productKey(productName)) }
  })
  return {
    soldOut: [...soldOut.values()].map(({ name }) => name),
    correctable: correctable.map(({ id, name }) => ({ id, name })),
    skipped,
  }
}
