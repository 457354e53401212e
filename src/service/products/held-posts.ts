import { type HeldBy, livePlatforms, type Post } from '#posts/post.ts'
import { listPosts, requireDetails } from '#service/posts/posts.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { oldPriceReader } from './old-price.ts'
import { readSoldOut } from './stock-guard.ts'

/** Why a planned post is held back, as its product stands now. Once some platform has it, it goes to the others too. */
export function holdReader(workspaceId: WorkspaceId): (post: Post) => HeldBy | null {
  let read: [isSoldOut: (post: Post) => boolean, tellsOldPrice: ReturnType<typeof oldPriceReader>]
  return (post) => {
    if (post.status !== 'scheduled' || livePlatforms(post).length > 0) return null
    read ??= [readSoldOut(workspaceId).isSoldOut, oldPriceReader(workspaceId)]
    const [isSoldOut, tellsOldPrice] = read
    const { letGoAt, evenIfSoldOut } = requireDetails(workspaceId, post.id)
    if (!evenIfSoldOut && isSoldOut(post)) return 'soldOut'
    return tellsOldPrice(post, letGoAt || post.createdAt) ? 'oldPrice' : null
  }
}

/** The products of planned posts that tell an old price, as they are called there. For whoever has just changed prices. */
export function toldAtOldPrice(workspaceId: WorkspaceId): string[] {
  const heldBy = holdReader(workspaceId)
  const posts = listPosts(workspaceId, { status: 'scheduled' }).filter((post) => heldBy(post) === 'oldPrice')
  return posts.flatMap(({ productName }) => productName ?? [])
}
