import { queryOptions } from '@tanstack/react-query'
import { getBestHours } from './operations.ts'

export const bestHoursQuery = () =>
  queryOptions({
    queryKey: ['best-hours'],
    meta: { shows: ['business', 'posts'] },
    queryFn: () => getBestHours(),
    staleTime: 10 * 60_000,
  })
