/*
 * Keeps the score's cache key and its fetch together for every reader.
 */
import { queryOptions } from '@tanstack/react-query'
import { getShopScore } from './operations.ts'

export const shopScoreQuery = () =>
  queryOptions({
    queryKey: ['esnaf-score'],
    meta: { shows: ['anything'] },
    queryFn: () => getShopScore(),
  })
