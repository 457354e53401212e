/*
 * Fetches the seller's record, first from this app's server with the bearer token, then from the
 * legal site if that gave nothing and the reader is signed in. The user id in the key keeps one
 * account's answer from being shown to another.
 */
import { queryOptions } from '@tanstack/react-query'
import { safeHref } from '#core/config/safe-href.ts'
import { getBearerToken } from '#core/session/bearer-token.ts'
import type { SellerDetails } from '#locale/legal/legal-document.ts'
import { readLegalDocument, readSellerDetails } from '#locale/legal/read-legal-site.ts'
import { getSellerDetails } from '#site/company/operations.ts'

/** A tab that is signed in by the cookie alone has no token to show. The legal site knows the cookie. */
async function askLegalSiteForSeller(): Promise<SellerDetails | null> {
  // An unread document or an unusable endpoint both count as 'failed', so they throw instead of
  // passing for "no record".
  const record = await readLegalDocument({ id: 'satici-bilgileri', lang: 'tr' })
  const endpoint = record !== 'failed' && safeHref(record.sellerEndpoint)
  const answer = endpoint ? await readSellerDetails(endpoint) : 'failed'
  if (answer === 'failed') throw new Error('The seller details did not come.')
  return answer.seller ?? null
}

export const sellerDetailsQuery = (userId: string) =>
  queryOptions({
    queryKey: ['seller-details', userId],
    // A guest ends with null, not undefined, which TanStack Query doesn't accept as data.
    async queryFn() {
      const bearer = getBearerToken() ?? undefined
      return (await getSellerDetails({ data: { bearer } })) ?? (userId ? askLegalSiteForSeller() : null)
    },
    staleTime: 60_000,
  })
