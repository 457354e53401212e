import { visibleBioLink } from '#service/bio/bio-settings.ts'
import { cards } from '#service/products/cards.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import type { OrderLink } from '#shopdesk/inbox/order-link.ts'
import { stockState } from '#shopdesk/products/product-card.ts'

/** To the card's page in its store, else to the shop's bio page. A card that has neither is left out. */
export function listOrderLinks(workspaceId: WorkspaceId): OrderLink[] {
  const bioPage = visibleBioLink(workspaceId)
  return cards
    .list(workspaceId)
    .filter((card) => stockState(card) !== 'out')
    .flatMap(({ id, name, priceTl, storeUrl: url = bioPage }) => (url ? { id, name, priceTl, url } : []))
}
