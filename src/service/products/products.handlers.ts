/*
 * Serves a card's outside photo to a signed-in actor, for the actor's own workspace, with the type
 * found in its bytes.
 */
import type { Handlers } from '#service/feature.ts'
import { signedInAddress } from '#service/http/address.ts'
import { CARD_PHOTO_ROUTE } from '#shopdesk/products/product-card.ts'
import { readOutsidePhoto } from './outside-photo.ts'

export const handlers: Handlers = {
  addresses: [
    signedInAddress('GET', CARD_PHOTO_ROUTE, async ({ actor, url }) => {
      // A missing `u` becomes an empty address, which is refused with 404.
      const { bytes, type } = await readOutsidePhoto(actor.workspaceId, url.searchParams.get('u') ?? '')
      return new Response(bytes, { headers: { 'content-type': type, 'cache-control': 'no-store' } })
    }),
  ],
}
