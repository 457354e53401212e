import {
  type FetchQueryOptions,
  MutationCache,
  onlineManager,
  QueryClient,
  type QueryKey,
} from '@tanstack/react-query'
import { createIsomorphicFn } from '@tanstack/react-start'
import { isUnauthorized, refusedWith } from '#core/operations/refusal.ts'
import { refreshTopics } from './topics.ts'

/** Once more, unless the second try could only end like the first. */
export function retryOnce(failures: number, error: unknown): boolean {
  const isRefused = isUnauthorized(error) || Number(refusedWith(error)) < 500
  return failures < 1 && onlineManager.isOnline() && !isRefused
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

let shared: QueryClient | undefined

/** A server render has none, and neither have tests. */
const pageClient = createIsomorphicFn()
  .server((): QueryClient | undefined => undefined)
  .client(() => (shared ??= createDataClient()))

/** One for each document, so that a server render never sees another visitor's records. */
export const dataClient = (): QueryClient => pageClient() ?? createDataClient()

/**
 * For the read that a screen begins with, called by the screen's file as soon as that has come. So the answer is there
 * before the screen is drawn, which would otherwise be laid out and painted without it first.
 */
export function readAhead<Data, Key extends QueryKey>(
  query: FetchQueryOptions<Data, Error, Data, Key>,
): void {
  void pageClient()?.prefetchQuery(query)
}
