import { queryOptions } from '@tanstack/react-query'
import { type BestTime, type BestTimesResult, likedTimesIn } from './best-hours.ts'
import { getBestHours, getBestTimes } from './operations.ts'

export interface BestTimes extends BestTimesResult {
  /** Best first. May be empty. */
  times: BestTime[]
  /** From the account's own posts; otherwise a suggestion for its sector. */
  personal: boolean
}

async function readBestTimes(): Promise<BestTimes> {
  const liked = await getBestTimes()
  const times = likedTimesIn(liked)
  if (times.length > 0) return { ...liked, times, personal: true }
  const { hours, personal } = await getBestHours()
  return { ...liked, times: hours.map((hour) => ({ hour })), personal }
}

/** When to post. Every screen that names a time reads it here, so that all name the same. */
export const bestTimesQuery = () =>
  queryOptions({
    queryKey: ['best-times'],
    meta: { shows: ['business', 'connections', 'posts'] },
    queryFn: readBestTimes,
    staleTime: 10 * 60_000,
  })
