/*
 * Wraps the merchant operations for TanStack Query and ties them by topic: the mutation changes
 * merchantFeed, which the query shows. The query also lists products and bioPage, because its
 * answer depends on both.
 */
import { mutationOptions, queryOptions } from '@tanstack/react-query'
import { retryIfLost } from '#core/data/lost-answer.ts'
import { getMerchantFeed, saveMerchantId } from './operations.ts'

declare module '#core/data/topics.ts' {
  interface Topics {
    merchantFeed: true
  }
}

export const merchantFeedQuery = () =>
  queryOptions({
    queryKey: ['p28-merchant'],
    meta: { shows: ['merchantFeed', 'products', 'bioPage'] },
    queryFn: () => getMerchantFeed(),
  })

export const merchantIdMutation = () =>
  mutationOptions({
    mutationFn: (merchantId: string) => saveMerchantId({ data: { merchantId } }),
    meta: { changes: ['merchantFeed'] },
    retry: retryIfLost,
  })
