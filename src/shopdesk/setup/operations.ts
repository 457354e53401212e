/*
 * Answers with nextStepsOf for the workspace of the actor in the guard's context.
 */
import { signedIn } from '#core/operations/guards.ts'
import { nextStepsOf } from '#service/today/progress.ts'

export const getNextSteps = signedIn().handler(({ context }) => nextStepsOf(context.actor.workspaceId))
