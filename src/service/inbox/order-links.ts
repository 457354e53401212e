import { cards } from '#service/products/cards.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import type { OrderLink } from '#shopdesk/inbox/order-link.ts'
import { stockState } from '#shopdesk/products/product-card.ts'

/** A card that has no page to lead to is left out. */
export function listOrderLinks(workspaceId: WorkspaceId): OrderLink[] {
  return cards
    .list(workspaceId)
    .filter((card) => stockState(card) !== 'out')
    .flatMap(({ id, name, priceTl, storeUrl: url }) => (url ? { id, name, priceTl, url } : []))
}
