import type { QueryClient } from '@tanstack/react-query'
import { businessPlaceQuery } from '#business/place/queries.ts'
import { brandsQuery, profileQuery } from '#business/queries.ts'
import { renewFromCard } from '#composer/card/from-card.tool.ts'
import { connectionsQuery } from '#connections/queries.ts'

/** A slow line keeps nobody from making the post. */
const PATIENCE_MS = 2500

/**
 * The shop's details, its accounts and the product's card may have changed on another device since the page read them.
 * The draft and its preview follow; what is not read in time, or not at all, stays as it was.
 */
export async function readAnew(client: QueryClient): Promise<void> {
  const reads = [
    client.fetchQuery({ ...profileQuery(), staleTime: 0 }),
    client.fetchQuery({ ...brandsQuery(), staleTime: 0 }),
    client.fetchQuery({ ...businessPlaceQuery(), staleTime: 0 }),
    client.fetchQuery({ ...connectionsQuery(), staleTime: 0 }),
    renewFromCard(client),
  ]
  await Promise.race([Promise.allSettled(reads), new Promise((resolve) => setTimeout(resolve, PATIENCE_MS))])
}
