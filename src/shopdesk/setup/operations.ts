import { createServerFn } from '@tanstack/react-start'
import { signedIn } from '#core/operations/guards.ts'
import { nextStepsOf } from '#service/today/progress.ts'

export const getNextSteps = createServerFn({ method: 'GET' })
  .middleware([signedIn])
  .handler(({ context }) => nextStepsOf(context.actor.workspaceId))
