/*
 * Supplies the list from the root route's context when the server put one there, and otherwise
 * through a query that stays fresh for ten minutes.
 */
import { useQuery } from '@tanstack/react-query'
import { useRouteContext } from '@tanstack/react-router'
import { getPlatformSoon } from './operations.ts'

const PLATFORM_SOON_FALLBACK = ['TikTok', 'YouTube', 'LinkedIn']

/** The names of the platforms that are not available yet. */
export function usePlatformSoon(): string[] {
  const served = useRouteContext({ from: '__root__', select: (context) => context.platformSoon })
  const { data } = useQuery({
    queryKey: ['platform-soon'],
    queryFn: () => getPlatformSoon(),
    initialData: served ?? undefined,
    staleTime: 600_000,
  })
  // The fallback stands in only while there is no data; an empty list counts as data.
  return data ?? PLATFORM_SOON_FALLBACK
}
