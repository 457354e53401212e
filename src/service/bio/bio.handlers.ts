/*
 * Connects the public side of bio pages to HTTP and hands the daily clean-up of left names to the
 * job runner. The handlers hold no rules of their own: each passes the address parts or the
 * checked body on, and the lookups decide whether a page is visible. A hidden page, an unknown
 * page and an outdated picture name therefore all end in the same 404.
 */
import { Refusal } from '#core/operations/refusal.ts'
import type { Handlers } from '#service/feature.ts'
import { openAddress } from '#service/http/address.ts'
import { redirectTo } from '#service/http/answers.ts'
import { readJson } from '#service/http/body.ts'
import { KEPT_FOR_GOOD, NO_SUCH_FILE, serveAsset } from '#service/media/serve-asset.ts'
import { BIO_CLICK_PATH } from '#site/bio/bio-page.ts'
import { tap } from './inputs.ts'
import { forgetLeftNames } from './left-names.ts'
import { findShownAvatar, findShownPhoto } from './public-page.ts'
import { recordTap } from './taps.ts'

const MAX_TAP_BYTES = 1024

export const handlers: Handlers = {
  jobs: [forgetLeftNames],
  addresses: [
    // Some apps write the sign in code when they pass a link on, and the route table knows it only as it is.
    openAddress('GET', '/%40:slug{/}?', ({ url, params: { slug = '' } }) =>
      redirectTo(`/@${encodeURIComponent(slug)}${url.search}`, 301),
    ),
    openAddress('POST', BIO_CLICK_PATH, async ({ request }) => {
      // A tap that counts nowhere is dropped silently by recordTap, so the sender gets 204 either
      // way.
      recordTap(await readJson(request, tap, MAX_TAP_BYTES))
      return new Response(null, { status: 204 })
    }),
    openAddress('GET', '/api/bio/:slug/photo/:name', ({ request, params: { slug = '', name = '' } }) => {
      const asset = findShownPhoto(slug, name)
      if (!asset) throw new Refusal(NO_SUCH_FILE, 404)
      return serveAsset(asset, request)
    }),
    openAddress('GET', '/api/bio/:slug/avatar/:name', ({ params: { slug = '', name = '' } }) => {
      const avatar = findShownAvatar(slug, name)
      if (!avatar) throw new Refusal(NO_SUCH_FILE, 404)
      // The name contains a hash of the picture, so a new avatar gets a new address and this long
      // caching never shows an old one.
      return new Response(avatar, {
        headers: { 'cache-control': KEPT_FOR_GOOD, 'x-content-type-options': 'nosniff' },
      })
    }),
  ],
}
