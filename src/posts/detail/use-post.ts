import { useQuery } from '@tanstack/react-query'
import { readTime } from '#locale/dates.ts'
import type { Post } from '#posts/post.ts'
import { postQuery, saysGone } from '#posts/queries.ts'

const SOONEST_LOOK_MS = 5000
const LATEST_LOOK_MS = 60_000

/** A planned post goes out without this page, which therefore looks again: often once its minute has come. */
function nextLookIn(post: Post | undefined, now: number): number | false {
  const due = post?.status === 'scheduled' && readTime(post.scheduledAt)
  return due ? Math.min(Math.max(due.getTime() - now, SOONEST_LOOK_MS), LATEST_LOOK_MS) : false
}

/** The post as it was last read, kept up with other tabs and with its plan. */
export function usePost(id: string) {
  const { data, error, isPending, refetch } = useQuery({
    ...postQuery(id),
    retry: (failures, failure) => failures < 1 && !saysGone(failure),
    refetchOnMount: 'always',
    refetchOnWindowFocus: 'always',
    refetchInterval: ({ state }) => !saysGone(state.error) && nextLookIn(state.data, Date.now()),
  })
  const isGone = error ? saysGone(error) : !isPending && !data
  return { post: data, isGone, error, refetch }
}
