/*
 * Reads the best times of the signed-in actor's workspace, which callers cannot choose themselves.
 */
import { createServerFn } from '@tanstack/react-start'
import { signedIn } from '#core/operations/guards.ts'
import { bestTimesOf } from '#service/planning/best-times.ts'

export const getBestTimes = createServerFn({ method: 'GET' })
  .middleware([signedIn])
  .handler(({ context }) => bestTimesOf(context.actor.workspaceId))
