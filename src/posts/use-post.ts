import { useQuery } from '@tanstack/react-query'
import { retryOnce } from '#core/data/client.ts'
import { nextLookIn } from './next-look.ts'
import { postQuery, saysGone } from './queries.ts'

/** The owner may decide at any time, and whoever asked waits on this page. */
const DECISION_LOOK_MS = 30_000

/** The post as it was last read, kept up with other tabs, with its plan and with its approval. */
export function usePost(id: string) {
  const query = useQuery({
    ...postQuery(id),
    retry: (failures, failure) => retryOnce(failures, failure) && !saysGone(failure),
    refetchOnMount: 'always',
    refetchOnWindowFocus: 'always',
    refetchInterval({ state: { data: post, error } }) {
      if (!post || saysGone(error)) return false
      return post.approval === 'pending' ? DECISION_LOOK_MS : nextLookIn([post], Date.now())
    },
  })
  const isGone = query.error ? saysGone(query.error) : !query.isPending && !query.data
  return { query, isGone }
}
