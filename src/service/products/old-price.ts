import { textToPublish } from '#platforms/caption/combined-caption.ts'
import type { Post } from '#posts/post.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { pricesIn } from '#service/writer/amounts.ts'
import { cardKeysOf } from '#shopdesk/products/card-keys.ts'
import { cards, cardsByName } from './cards.ts'

/**
 * Whether a post tells some platform a price that its product has lost since this time, and none that it has now. Whoever
 * lets it go after that may mean the old one, but not where they have corrected it for another platform.
 */
export function oldPriceReader(workspaceId: WorkspaceId): (post: Post, since: string) => boolean {
  const byName = cardsByName(cards.list(workspaceId))
  return (post, since) => {
    const key = cardKeysOf(post.productName).find((each) => byName.has(each))
    const same = byName.get(key ?? '') ?? []
    const texts = post.targets.map((platform) => pricesIn(textToPublish(post, platform)))
    const isCurrent = (told: number[]) => same.some(({ priceTl }) => priceTl && told.includes(priceTl))
    const from = texts.some(isCurrent) ? '' : since
    const former = same.flatMap(({ formerPrices }) => formerPrices.filter(({ until }) => until > from))
    return texts.some((told) => !isCurrent(told) && former.some(({ priceTl }) => told.includes(priceTl)))
  }
}
