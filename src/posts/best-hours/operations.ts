/*
 * Gives signed-in people their posting hours and liked times, always for the workspace of the
 * actor in the context.
 */
import { signedIn } from '#core/operations/guards.ts'
import { bestHoursOf, likedTimesOf } from '#service/posts/best-hours.ts'

export const getBestHours = signedIn().handler(({ context }) => bestHoursOf(context.actor.workspaceId))

export const getBestTimes = signedIn().handler(({ context }) => likedTimesOf(context.actor.workspaceId))
