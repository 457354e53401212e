import { DAY_MS } from '#locale/dates.ts'
import type { Post } from '#posts/post.ts'
import { orders } from '#service/orders/orders.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { keeperOf, stockKeepersOf } from '#service/stores/stock-keepers.ts'
import { storesOf } from '#service/stores/stores.ts'
import { type StockAlerts, stockState } from '#shopdesk/products/product-card.ts'
import { productKey } from '#shopdesk/products/product-key.ts'
import { cards, cardsByName, cardsOfPosts, type StoredCard } from './cards.ts'
import { listSkipped } from './skipped-posts.ts'

const WANTED_FOR_MS = 30 * DAY_MS

const isOut = (card: Parameters<typeof stockState>[0]) => stockState(card) === 'out'

/** A post names no colour, and often no size, so its product is sold out only when every card of that name is. */
export const areAllOut = (cards: StoredCard[]) => cards.length > 0 && cards.every(isOut)

export function readSoldOut(workspaceId: WorkspaceId) {
  const all = cards.list(workspaceId)
  const byName = cardsByName(all)
  const cardsOf = cardsOfPosts(all)
  return {
    soldOut: [...byName].flatMap(([key, same]) =>
      areAllOut(same) ? same.filter(({ name }) => productKey(name) === key).slice(-1) : [],
    ),
    isSoldOut: ({ productName }: Post) => areAllOut(cardsOf(productName)),
  }
}

/** What was ordered last comes first: in time, a shop has hundreds of cards for what it no longer sells. */
function wantedFirst(workspaceId: WorkspaceId, soldOut: StoredCard[]): StoredCard[] {
  const from = new Date(Date.now() - WANTED_FOR_MS).toISOString()
  const ordered = orders.list(workspaceId, { from, order: 'asc' })
  const places = new Map(ordered.map(({ productId }, place) => [productId, place]))
  const placeOf = ({ id }: StoredCard) => places.get(id) ?? -1
  return soldOut.toSorted((one, other) => placeOf(other) - placeOf(one))
}

/** A skipped post stands here for a week, while it is the draft that the guard left. */
export function stockAlerts(workspaceId: WorkspaceId): StockAlerts {
  const { soldOut: out, isSoldOut } = readSoldOut(workspaceId)
  const soldOut = wantedFirst(workspaceId, out)
  const stores = stockKeepersOf(workspaceId)
  const correctable = soldOut.filter((card) => !keeperOf(stores, card))
  const skipped = listSkipped(workspaceId)
    .filter(({ why }) => why === 'soldOut')
    .map(({ post }) => ({ id: post.id, productName: post.productName ?? '', isBack: !isSoldOut(post) }))
  return {
    soldOut: soldOut.map(({ name }) => name),
    correctable: correctable.map(({ id, name }) => ({ id, name })),
    canImport: storesOf(workspaceId).some(({ importApi }) => importApi),
    skipped,
  }
}
