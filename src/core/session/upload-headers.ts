import { SHOP_HEADER } from '#core/operations/answers.ts'
import { bearerHeaders } from './bearer-token.ts'
import { shopStore } from './shop-of-page.ts'

/** Of whom an upload comes, and from a page of which shop. Operations name both by themselves. */
export function uploadHeaders(): Record<string, string> {
  const { id } = shopStore.get()
  return { ...bearerHeaders(), ...(id && { [SHOP_HEADER]: id }) }
}
