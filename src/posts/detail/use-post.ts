import { useQuery } from '@tanstack/react-query'
import { errorMessage } from '#core/errors/error-kinds.ts'
import { readTime } from '#locale/dates.ts'
import { POST_NOT_FOUND, type Post } from '#posts/post.ts'
import { postQuery } from '#posts/queries.ts'

const SOONEST_LOOK_MS = 5000
const LATEST_LOOK_MS = 60_000

function saysGone(error: unknown): boolean {
  return Object.values(POST_NOT_FOUND).includes(errorMessage(error))
}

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
