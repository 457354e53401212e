import { mutationOptions, queryOptions } from '@tanstack/react-query'
import { isPlatformId, type PlatformId } from '#core/config/platforms.ts'
import { retryIfLost } from '#core/data/lost-answer.ts'
import { disconnectAccount, getPlatformReadiness, listConnections } from './operations.ts'

/** The phone app connects accounts in a browser beside the page, which sees them when the person comes back. */
export const connectionsQuery = () =>
  queryOptions({
    queryKey: ['connections'],
    meta: { shows: ['connections'] },
    // The hosted server may know platforms that this page does not.
    queryFn: async () => (await listConnections()).filter(({ platform }) => isPlatformId(platform)),
    refetchOnWindowFocus: 'always',
  })

export const platformReadinessQuery = () =>
  queryOptions({ queryKey: ['platform-ready'], queryFn: () => getPlatformReadiness() })

export const disconnectMutation = () =>
  mutationOptions({
    mutationFn: (platform: PlatformId) => disconnectAccount({ data: platform }),
    retry: retryIfLost,
    meta: { changes: ['connections'] },
  })
