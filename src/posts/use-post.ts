import { useQuery } from '@tanstack/react-query'
import { retryOnce } from '#core/data/client.ts'
import { nextLookIn } from './next-look.ts'
import { postQuery, saysGone } from './queries.ts'

/** The post as it was last read, kept up with other tabs and with its plan. */
export function usePost(id: string) {
  const query = useQuery({
    ...postQuery(id),
    retry: (failures, failure) => retryOnce(failures, failure) && !saysGone(failure),
    refetchOnMount: 'always',
    refetchOnWindowFocus: 'always',
    refetchInterval: ({ state }) =>
      state.data && !saysGone(state.error) && nextLookIn([state.data], Date.now()),
  })
  const isGone = query.error ? saysGone(query.error) : !query.isPending && !query.data
  return { query, isGone }
}
