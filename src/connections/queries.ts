import { mutationOptions, type QueryClient, queryOptions } from '@tanstack/react-query'
import type { PlatformId } from '#core/config/platforms.ts'
import { accountHomeQuery, entitlementQuery, refresh, shellSummaryQuery } from '#core/session/queries.ts'
import { disconnectAccount, getPlatformReadiness, listConnections } from './operations.ts'

export const connectionsQuery = () =>
  queryOptions({ queryKey: ['connections'], queryFn: () => listConnections() })

export const platformReadinessQuery = () =>
  queryOptions({ queryKey: ['platform-ready'], queryFn: () => getPlatformReadiness() })

/** Everything that tells which accounts are connected, the shell's notice of a lost one too. */
export function refreshConnections(client: QueryClient): Promise<void> {
  return refresh(client, connectionsQuery(), entitlementQuery(), accountHomeQuery(), shellSummaryQuery())
}

export const disconnectMutation = () =>
  mutationOptions({
    mutationFn: (platform: PlatformId) => disconnectAccount({ data: platform }),
    // Also after a failure: the call may have arrived although its answer did not.
    onSettled: (_answer, _error, _data, _result, { client }) => refreshConnections(client),
  })
