import { mutationOptions, queryOptions } from '@tanstack/react-query'
import { retryIfLost } from '#core/data/lost-answer.ts'
import { getRepostQueues, saveRepostQueue } from './operations.ts'
import {
  isSamePlan,
  NEW_QUEUE,
  type QueueChange,
  type RepostPlannerData,
  type RepostQueue,
  withChange,
} from './repost-queue.ts'

declare module '#core/data/topics.ts' {
  interface Topics {
    repostQueues: true
  }
}

const OLDER_POST = { text: '', nearDay: '', publishedAt: '', hidesOn: [], passedOver: undefined }

/** The hosted server's answer may lack a new field. */
async function readPlanner(): Promise<RepostPlannerData> {
  const { queues, posts } = await getRepostQueues()
  return {
    queues: queues.map((queue) => ({ ...NEW_QUEUE, ...queue })),
    posts: posts.map((post) => ({ ...OLDER_POST, ...post })),
  }
}

export const repostPlannerQuery = () =>
  queryOptions({
    queryKey: ['p27-planner'],
    meta: { shows: ['repostQueues', 'posts'] },
    queryFn: readPlanner,
  })

const findQueue = async (id: string) => (await readPlanner()).queues.find((queue) => queue.id === id)

/** The call carries the whole queue. It is read just before, so that no old value comes back. */
export const saveQueueMutation = () =>
  mutationOptions({
    async mutationFn(change: QueueChange) {
      const stored = change.id ? await findQueue(change.id) : undefined
      return saveRepostQueue({ data: withChange(stored ?? NEW_QUEUE, change) })
    },
    meta: { changes: ['repostQueues'] },
    retry: retryIfLost,
  })

/** Starts a queue as it was shown. One that somebody has changed meanwhile is answered instead, to be shown first. */
export const startQueueMutation = () =>
  mutationOptions({
    async mutationFn(shown: RepostQueue) {
      const stored = await findQueue(shown.id)
      if (stored && !isSamePlan(stored, shown)) return { changed: stored }
      return saveRepostQueue({ data: withChange(stored ?? shown, { id: shown.id, active: true }) })
    },
    meta: { changes: ['repostQueues'] },
    retry: retryIfLost,
  })
