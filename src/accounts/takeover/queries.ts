/*
 * Describes the read of the takeover under one fixed key, which its readers share in the cache.
 */
import { queryOptions } from '@tanstack/react-query'
import { getTakeover } from './operations.ts'

export const takeoverQuery = () =>
  queryOptions({
    queryKey: ['takeover'],
    meta: { shows: ['connections', 'posts'] },
    // Wrapped, so that the query's own context is not handed to the operation as its argument.
    queryFn: () => getTakeover(),
  })
