import { mutationOptions, queryOptions } from '@tanstack/react-query'
import { retryIfLost } from '#core/data/lost-answer.ts'
import { getRepostQueues, saveRepostQueue } from './operations.ts'
import type { QueueForm } from './repost-queue.ts'

declare module '#core/data/topics.ts' {
  interface Topics {
    repostQueues: true
  }
}

export const repostPlannerQuery = () =>
  queryOptions({
    queryKey: ['p27-planner'],
    meta: { shows: ['repostQueues', 'posts'] },
    queryFn: () => getRepostQueues(),
  })

export const saveQueueMutation = () =>
  mutationOptions({
    mutationFn: ({ id, name, postIds, everyDays, hour, active }: QueueForm) =>
      saveRepostQueue({ data: { id, name, postIds, everyDays, hour, active } }),
    meta: { changes: ['repostQueues'] },
    retry: retryIfLost,
  })
