import { createServerFn } from '@tanstack/react-start'
import { checked } from '#core/operations/checked.ts'
import { signedIn } from '#core/operations/guards.ts'
import * as input from '#service/planning/inputs.ts'
import * as weekPlan from '#service/planning/week-plan.ts'

export const proposeWeekPlan = createServerFn({ method: 'POST' })
  .middleware([signedIn])
  .handler(({ context }) => weekPlan.proposeWeekPlan(context.actor))

export const saveWeekPlanDrafts = createServerFn({ method: 'POST' })
  .middleware([signedIn])
  .validator(checked(input.proposals))
  .handler(({ context, data }) => weekPlan.saveWeekPlanDrafts(context.actor, data.items))
