import { fetchWhileComing } from '#core/browser/fetch-while-coming.ts'
import { apiUrl } from '#core/config/build-env.ts'
import { bearerHeaders } from '#core/session/bearer-token.ts'
import { CARD_PHOTO_ROUTE } from './product-card.ts'

async function read(address: string, options: RequestInit): Promise<Blob> {
  const answer = await fetchWhileComing(address, options)
  if (!answer.ok) throw new Error(`${address} answers ${answer.status}`)
  return answer.blob()
}

/**
 * A card's photo to draw with. That of an imported product lies on the shop's own site, of which most let a page show
 * it, but not read it. Then the service reads it.
 */
export async function fetchCardPhoto(address: string): Promise<Blob> {
  try {
    return await read(address, { referrerPolicy: 'no-referrer' })
  } catch (error) {
    if (!/^https:/i.test(address)) throw error
    const through = apiUrl(`${CARD_PHOTO_ROUTE}?u=${encodeURIComponent(address)}`)
    return read(through, { credentials: 'include', headers: bearerHeaders() })
  }
}
