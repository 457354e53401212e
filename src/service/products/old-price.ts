import { readNumber } from '#locale/numbers.ts'
import type { Post } from '#posts/post.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { amountsIn } from '#service/writer/amounts.ts'
import { cardKeysOf } from '#shopdesk/products/card-keys.ts'
import { cards, cardsByName } from './cards.ts'

/**
 * Whether a post tells a price that its product has lost since this time, and none that it has now. Whoever lets it go
 * after that has seen the price and may mean it.
 */
export function oldPriceReader(workspaceId: WorkspaceId): (post: Post, since: string) => boolean {
  const byName = cardsByName(cards.list(workspaceId))
  return ({ productName, caption }, since) => {
    const key = cardKeysOf(productName).find((each) => byName.has(each))
    const same = byName.get(key ?? '') ?? []
    const told = amountsIn(caption).map((amount) => (amount.includes('%') ? undefined : readNumber(amount)))
    const isTold = (price: number | null) => price !== null && told.includes(price)
    return (
      same.some(({ formerPrices }) =>
        formerPrices.some(({ priceTl, until }) => until > since && isTold(priceTl)),
      ) && !same.some(({ priceTl }) => isTold(priceTl))
    )
  }
}
