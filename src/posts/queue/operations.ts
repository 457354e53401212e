/*
 * Server operations that read the repost planner for the caller's workspace and save one queue.
 * The workspace and the actor come from the session context, not from the input.
 */
import { z } from 'zod'
import { checked } from '#core/operations/checked.ts'
import { signedIn } from '#core/operations/guards.ts'
import * as queues from '#service/queues/queues.ts'
import { MAX_QUEUE_NAME_LENGTH } from './repost-queue.ts'

const id = z.string().max(100)
/**
 * Takes a whole queue, so a caller merges its change into the stored one first. A new queue passes
 * with the id ''.
 */
const queueInput = z.object({
  id,
  name: z.string().max(MAX_QUEUE_NAME_LENGTH),
  postIds: z.array(id).max(500),
  everyDays: z.number(),
  hour: z.number(),
  active: z.boolean(),
})

export const getRepostQueues = signedIn().handler(({ context }) =>
  queues.readRepostPlanner(context.actor.workspaceId),
)

export const saveRepostQueue = signedIn({ method: 'POST' })
  .validator(checked(queueInput))
  .handler(({ context, data }) => queues.saveRepostQueue(context.actor, data))
