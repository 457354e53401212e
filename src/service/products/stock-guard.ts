import type { Post } from '#posts/post.ts'
import { recordRun } from '#service/automation/runs.ts'
import { findPost } from '#service/posts/posts.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { collection } from '#service/store/store.ts'
import { type StockAlerts, stockState } from '#shopdesk/products/product-card.ts'
import { cards } from './cards.ts'
import { productKey } from './product-key.ts'

const skippedPosts = collection<{ postId: string; at: string }>('skipped-post', { sortBy: ({ at }) => at })

const isOut = (card: Parameters<typeof stockState>[0]) => stockState(card) === 'out'

/** A post names no colour, so its product is sold out only when every card of that name is. */
function soldOutNames(workspaceId: WorkspaceId): Map<string, string> {
  const all = cards.list(workspaceId)
  const names = new Map(all.filter(isOut).map(({ name }) => [productKey(name), name]))
  for (const card of all) if (!isOut(card)) names.delete(productKey(card.name))
  return names
}

/** Asked when a planned post is due: true when it must not go out, which is then noted for the Today board. */
export function holdBackIfSoldOut(workspaceId: WorkspaceId, { id, productName }: Post): boolean {
  const isSoldOut = soldOutNames(workspaceId).has(productKey(productName ?? ''))
  if (isSoldOut) skippedPosts.put(workspaceId, id, { postId: id, at: new Date().toISOString() })
  recordRun(workspaceId, 'stock_guard', isSoldOut ? 1 : 0)
  return isSoldOut
}

export function forgetSkip(workspaceId: WorkspaceId, postId: string): void {
  skippedPosts.remove(workspaceId, postId)
}

/** A skipped post stands here for as long as it is the draft that the guard left. */
export function stockAlerts(workspaceId: WorkspaceId): StockAlerts {
  const skipped = skippedPosts.list(workspaceId).flatMap(({ postId }) => {
    const post = findPost(workspaceId, postId)
    return post?.status === 'review' ? { id: post.id, productName: post.productName ?? '' } : []
  })
  return { soldOut: [...soldOutNames(workspaceId).values()], skipped }
}
