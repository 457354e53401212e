/*
 * Answers the stock image route with the JPEG bytes behind the address in the query parameter `u`.
 * A missing parameter is read as an empty address, which matches no photo and so ends in the same
 * 404 as an unknown one.
 */
import { STOCK_IMAGE_ROUTE } from '#collections/stock/stock-photo.ts'
import { Refusal } from '#core/operations/refusal.ts'
import type { Handlers } from '#service/feature.ts'
import { signedInAddress } from '#service/http/address.ts'
import { KEPT_FOR_GOOD, NO_SUCH_FILE } from '#service/media/serve-asset.ts'
import { readStockImage } from './stock.ts'

export const handlers: Handlers = {
  addresses: [
    signedInAddress('GET', STOCK_IMAGE_ROUTE, ({ url }) => {
      const image = readStockImage(url.searchParams.get('u') ?? '')
      if (!image) throw new Refusal(NO_SUCH_FILE, 404)
      return new Response(image, {
        headers: { 'content-type': 'image/jpeg', 'cache-control': KEPT_FOR_GOOD },
      })
    }),
  ],
}
