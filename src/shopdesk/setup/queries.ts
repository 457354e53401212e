/*
 * Holds the cache key and fetch for the next steps; an answer counts as fresh for one minute.
 */
import { queryOptions } from '@tanstack/react-query'
import { getNextSteps } from './operations.ts'

export const nextStepsQuery = () =>
  queryOptions({
    queryKey: ['next-steps'],
    meta: { shows: ['connections', 'posts', 'planItems'] },
    queryFn: () => getNextSteps(),
    staleTime: 60_000,
  })
