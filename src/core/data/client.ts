import { MutationCache, onlineManager, QueryClient } from '@tanstack/react-query'
import { isUnauthorized } from '#core/operations/refusal.ts'
import { refreshTopics } from './topics.ts'

/** Once more, unless the second try could only end like the first. */
export function retryOnce(failures: number, error: unknown): boolean {
  return failures < 1 && onlineManager.isOnline() && !isUnauthorized(error)
}

export function createDataClient(): QueryClient {
  return new QueryClient({
    // Without a connection a call fails at once. Held back, a reading would look like one that is on its way,
    // and a change would happen when nobody expects it.
    defaultOptions: {
      queries: {
        staleTime: 20_000,
        retry: retryOnce,
        networkMode: 'always',
        refetchOnReconnect: true,
        refetchOnWindowFocus: false,
      },
      mutations: { networkMode: 'always' },
    },
    mutationCache: new MutationCache({
      // After a failure too: the call may have arrived although its answer did not.
      async onSettled(_answer, _error, _request, _result, { meta }, { client }) {
        const refreshed = refreshTopics(client, meta?.changes ?? [])
        if (!meta?.refreshInBackground) await refreshed
      },
    }),
  })
}
