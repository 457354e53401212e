/*
 * Keeps one merchant id and one feed token per workspace, and settles which products the feed
 * holds. Saving an id creates the token, which then leads back to the shop, for the XML and for
 * its pictures. The summary and the feed both use listedCards, so the product count matches what
 * is written.
 */
import { randomBytes } from 'node:crypto'
import { SHOP_DESK_ORIGIN } from '#core/config/hosts.ts'
import { Refusal } from '#core/operations/refusal.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { readBioSettings } from '#service/bio/bio-settings.ts'
import { listShownCards } from '#service/products/shown-cards.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { collection } from '#service/store/store.ts'
import { requireRight } from '#service/team/rights.ts'
import type { MerchantFeed } from '#shopdesk/merchant/merchant-feed.ts'

export const FEED_PATH = '/api/merchant'

const NO_ID = {
  tr: 'Merchant Center kimliği yalnızca rakamlardan oluşur.',
  en: 'A Merchant Center id consists of digits only.',
}

/** The token is the feed's address, which Google keeps: it stays when the id changes. */
const merchants = collection<{ merchantId: string; token: string }>('merchant', {
  keyBy: ({ token }) => token,
  access: () => ({
    tr: 'Google’a verilen ürün akışının adresi',
    en: 'The address of the product feed for Google',
  }),
  secret: true,
})

export const findShopOfFeed = (token: string) => merchants.findByKey(token)?.owner

export const feedAddress = (token: string, file: string) => `${SHOP_DESK_ORIGIN}${FEED_PATH}/${token}/${file}`

/**
 * A missing price counts as 0, so cards without a price or a photo stay out.
 */
export const listedCards = (workspaceId: WorkspaceId) =>
  listShownCards(workspaceId).filter(({ photo, priceTl }) => photo && (priceTl ?? 0) > 0)

export function merchantFeedOf(workspaceId: WorkspaceId): MerchantFeed {
  const merchant = merchants.get(workspaceId, 'own')
  return {
    bioReady: readBioSettings(workspaceId).enabled,
    merchantId: merchant?.merchantId ?? '',
    feedUrl: merchant ? feedAddress(merchant.token, 'feed.xml') : '',
    products: listedCards(workspaceId).length,
  }
}

export function storeMerchantId(actor: Actor, typed: string): { ok: true } {
  requireRight(actor, 'manage')
  // Spaces go first, so ' 987 654 ' becomes '987654'; an empty entry fails the check for at least
  // one digit.
  const merchantId = typed.replace(/\s/g, '')
  if (!/^\d+$/.test(merchantId)) throw new Refusal(NO_ID)
  // Eighteen random bytes make 24 characters that need no escaping in a path. A stored token is
  // reused, or the address already handed out would stop working.
  const token = merchants.get(actor.workspaceId, 'own')?.token ?? randomBytes(18).toString('base64url')
  merchants.put(actor.workspaceId, 'own', { merchantId, token })
  return { ok: true }
}
