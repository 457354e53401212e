import { createServerFn } from '@tanstack/react-start'
import { signedIn } from '#core/operations/guards.ts'
import { bestHoursOf, likedTimesOf } from '#service/posts/best-hours.ts'

export const getBestHours = createServerFn({ method: 'GET' })
  .middleware([signedIn])
  .handler(({ context }) => bestHoursOf(context.actor.workspaceId))

export const getBestTimes = createServerFn({ method: 'GET' })
  .middleware([signedIn])
  .handler(({ context }) => likedTimesOf(context.actor.workspaceId))
