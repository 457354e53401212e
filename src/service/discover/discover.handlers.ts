import { Refusal } from '#core/operations/refusal.ts'
import { POST_NOT_FOUND } from '#posts/post.ts'
import type { Call, Handlers } from '#service/feature.ts'
import { signedInAddress } from '#service/http/address.ts'
import { serveAsset } from '#service/media/serve-asset.ts'
import { DISCOVER_PICTURES, findDiscoverPicture } from './discover.ts'

async function showPicture({ request, params: { id = '' } }: Call): Promise<Response> {
  const picture = findDiscoverPicture(id)
  if (!picture) throw new Refusal(POST_NOT_FOUND, 404)
  const answer = await serveAsset(picture, request)
  // Browsers ask again each time, so that a hidden or deleted picture is gone for everybody.
  answer.headers.set('cache-control', 'private, no-cache')
  return answer
}

export const handlers: Handlers = {
  addresses: [signedInAddress('GET', `${DISCOVER_PICTURES}/:id`, showPicture)],
}
