/*
 * Answers requests for a shop's feed and for the pictures named in it. The token in the path picks
 * the shop; feed.ts finds the data and these handlers turn it into a response or a 404.
 */
import { Refusal } from '#core/operations/refusal.ts'
import type { Handlers } from '#service/feature.ts'
import { openAddress } from '#service/http/address.ts'
import { NO_SUCH_FILE, serveAsset } from '#service/media/serve-asset.ts'
import { findFeedPhoto, writeFeed } from './feed.ts'
import { FEED_PATH } from './merchant.ts'

export const handlers: Handlers = {
  addresses: [
    openAddress('GET', `${FEED_PATH}/:token/feed.xml`, ({ params: { token = '' } }) => {
      const feed = writeFeed(token)
      if (!feed) throw new Refusal(NO_SUCH_FILE, 404)
      return new Response(feed, {
        headers: { 'content-type': 'application/xml; charset=utf-8', 'cache-control': 'no-store' },
      })
    }),
    openAddress(
      'GET',
      `${FEED_PATH}/:token/:cardId/:file`,
      ({ request, params: { token = '', cardId = '', file = '' } }) => {
        const asset = findFeedPhoto(token, cardId, file)
        // An unknown token, an unlisted card and a wrong file name all get this same answer.
        if (!asset) throw new Refusal(NO_SUCH_FILE, 404)
        return serveAsset(asset, request)
      },
    ),
  ],
}
