import { mutationOptions, type QueryClient, type QueryKey, queryOptions } from '@tanstack/react-query'
import {
  getAccountHome,
  getAccountIdentity,
  getEntitlement,
  getShellSummary,
  saveProfile,
} from './operations.ts'
import { readShellSummary } from './shell-summary.ts'

export const entitlementQuery = () =>
  queryOptions({ queryKey: ['entitlement'], queryFn: () => getEntitlement() })

export const accountHomeQuery = () =>
  queryOptions({ queryKey: ['account-home'], queryFn: () => getAccountHome() })

export const accountIdentityQuery = () =>
  queryOptions({ queryKey: ['account-identity'], queryFn: () => getAccountIdentity() })

/** Whatever changes the cause of a badge or a notice refreshes it. */
export const shellSummaryQuery = () =>
  queryOptions({
    queryKey: ['shell-summary'],
    queryFn: async () => readShellSummary(await getShellSummary()),
    staleTime: 30_000,
    refetchInterval: 60_000,
  })

/** Reads the given queries again; a change waits for it, so that it ends with the new values on screen. */
export async function refresh(client: QueryClient, ...queries: { queryKey: QueryKey }[]): Promise<void> {
  await Promise.all(queries.map(({ queryKey }) => client.invalidateQueries({ queryKey })))
}

export const saveProfileMutation = () =>
  mutationOptions({
    mutationFn: (data: Parameters<typeof saveProfile>[0]['data']) => saveProfile({ data }),
    onSuccess: (_answer, _data, _result, { client }) =>
      refresh(client, accountHomeQuery(), accountIdentityQuery()),
  })
