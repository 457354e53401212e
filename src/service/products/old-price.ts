import { readNumber } from '#locale/numbers.ts'
import { textToPublish } from '#platforms/caption/combined-caption.ts'
import type { Post } from '#posts/post.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { amountsIn } from '#service/writer/amounts.ts'
import { cardKeysOf } from '#shopdesk/products/card-keys.ts'
import { cards, cardsByName } from './cards.ts'

/** Many leave "TL" out, and a small number may count something else. */
const SURELY_A_PRICE = 1000

type Told = (number | undefined)[]

function pricesIn(caption: string): Told {
  const amounts = amountsIn(caption).filter((amount) => !amount.includes('%'))
  const numbers = caption.match(/\d[\d.,]*(?<=\d)/g) ?? []
  return [
    ...amounts.map((amount) => readNumber(amount)),
    ...numbers.map((number) => readNumber(number)).filter((number = 0) => number >= SURELY_A_PRICE),
  ]
}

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
    const isCurrent = (told: Told) => same.some(({ priceTl }) => priceTl && told.includes(priceTl))
    const from = texts.some(isCurrent) ? '' : since
    const former = same.flatMap(({ formerPrices }) => formerPrices.filter(({ until }) => until > from))
    return texts.some((told) => !isCurrent(told) && former.some(({ priceTl }) => told.includes(priceTl)))
  }
}
