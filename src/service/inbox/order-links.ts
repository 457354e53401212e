import { visibleBioLink } from '#service/bio/bio-settings.ts'
import { sortByName } from '#service/products/cards.ts'
import { listShownCards } from '#service/products/shown-cards.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import type { OrderLink } from '#shopdesk/inbox/order-link.ts'
import { cardLabel, priceToPay, stockState } from '#shopdesk/products/product-card.ts'
import { BIO_PRODUCT_PARAM } from '#site/bio/bio-page.ts'

/** To the card's page in its store, else to the shop's bio page, which then begins with it. Others are left out. */
export function listOrderLinks(workspaceId: WorkspaceId): OrderLink[] {
  const bioPage = visibleBioLink(workspaceId)
  const all = sortByName(listShownCards(workspaceId).filter((card) => stockState(card) !== 'out'))
  const perName = Map.groupBy(all, ({ name }) => name)
  return all.flatMap((card) => {
    const { id, storeUrl: url = bioPage && `${bioPage}?${BIO_PRODUCT_PARAM}=${id}` } = card
    // Only the colour tells those of one name apart.
    const name = perName.get(card.name)!.length > 1 ? cardLabel(card) : card.name
    return url ? { id, name, priceTl: priceToPay(card), url } : []
  })
}
