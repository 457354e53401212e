import { mutationOptions, queryOptions } from '@tanstack/react-query'
import { exportMyData, getAccountSecurity, getStorageUsage } from './operations.ts'

export const accountSecurityQuery = () =>
  queryOptions({ queryKey: ['account-security'], queryFn: () => getAccountSecurity() })

export const storageUsageQuery = () =>
  queryOptions({
    queryKey: ['storage-usage'],
    meta: { shows: ['posts', 'products', 'business'] },
    queryFn: () => getStorageUsage(),
    staleTime: 60_000,
  })

/** It changes nothing, but a press starts it, and its answer must not stay in the cache. */
export const exportDataMutation = () =>
  mutationOptions({
    async mutationFn(): Promise<unknown> {
      const answer: unknown = await exportMyData()
      return answer instanceof Response ? answer.json() : answer
    },
    gcTime: 0,
  })
