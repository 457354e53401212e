/*
 * Keeps the best times under a single key and counts them as fresh for half an hour.
 */
import { queryOptions } from '@tanstack/react-query'
import { getBestTimes } from './operations.ts'

export const bestTimesQuery = () =>
  queryOptions({
    queryKey: ['best-times'],
    meta: { shows: ['connections', 'posts'] },
    queryFn: () => getBestTimes(),
    staleTime: 30 * 60_000,
  })
