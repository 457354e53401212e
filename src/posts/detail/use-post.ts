import { useQuery } from '@tanstack/react-query'
import { nextLookIn } from '#posts/next-look.ts'
import { postQuery, saysGone } from '#posts/queries.ts'

/** The post as it was last read, kept up with other tabs and with its plan. */
export function usePost(id: string) {
  const { data, error, isPending, refetch } = useQuery({
    ...postQuery(id),
    retry: (failures, failure) => failures < 1 && !saysGone(failure),
    refetchOnMount: 'always',
    refetchOnWindowFocus: 'always',
    refetchInterval: ({ state }) =>
      state.data && !saysGone(state.error) && nextLookIn([state.data], Date.now()),
  })
  const isGone = error ? saysGone(error) : !isPending && !data
  return { post: data, isGone, error, refetch }
}
