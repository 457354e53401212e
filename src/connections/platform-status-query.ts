import { queryOptions, useQuery } from '@tanstack/react-query'
import { ADMIN_CONSOLE_ORIGIN } from '#core/config/hosts.ts'
import { isRecord } from '#core/config/is-record.ts'
import { defaultPlatformStatuses, type PlatformStatuses } from './platform-statuses.ts'

const PLATFORM_STATUS_ENDPOINT = `${ADMIN_CONSOLE_ORIGIN}/api/social-platforms`
const PLATFORM_STATUS_CACHE_MS = 15_000
const DEFAULTS = defaultPlatformStatuses()

let lastGood: { statuses: PlatformStatuses; fetchedAt: number } | undefined

async function askStaffSite(): Promise<Record<string, unknown> | undefined> {
  try {
    const response = await fetch(PLATFORM_STATUS_ENDPOINT, {
      headers: { Accept: 'application/json' },
      cache: 'no-cache',
      credentials: 'omit',
    })
    const body: unknown = response.ok ? await response.json() : null
    return isRecord(body) && isRecord(body.statuses) ? body.statuses : undefined
  } catch {
    return undefined
  }
}

/**
 * Never fails: without a good answer the last one stands, or the defaults, and the next call asks again. The
 * staff's words are taken as they come, so one that this release does not know is neither usable nor hidden.
 */
export async function fetchPlatformStatuses(): Promise<PlatformStatuses> {
  const now = Date.now()
  if (lastGood && now - lastGood.fetchedAt < PLATFORM_STATUS_CACHE_MS) return lastGood.statuses
  const answer = await askStaffSite()
  if (answer) lastGood = { statuses: { ...DEFAULTS, ...answer }, fetchedAt: now }
  return lastGood?.statuses ?? DEFAULTS
}

const platformStatusesQuery = () =>
  queryOptions({
    queryKey: ['social-platform-statuses'],
    queryFn: fetchPlatformStatuses,
    staleTime: PLATFORM_STATUS_CACHE_MS,
  })

/** The defaults until the staff site has answered. */
export function usePlatformStatuses(options?: { refetchInterval: number }): PlatformStatuses {
  return useQuery({ ...platformStatusesQuery(), ...options }).data ?? DEFAULTS
}
