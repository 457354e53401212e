/*
 * Lets a signed-in person ask for a week of proposals and store chosen ones as drafts; only the
 * second takes data, which is checked before the service gets it.
 */
import { checked } from '#core/operations/checked.ts'
import { signedIn } from '#core/operations/guards.ts'
import * as input from '#service/planning/inputs.ts'
import * as weekPlan from '#service/planning/week-plan.ts'

export const proposeWeekPlan = signedIn({ method: 'POST' }).handler(({ context }) =>
  weekPlan.proposeWeekPlan(context.actor),
)

export const saveWeekPlanDrafts = signedIn({ method: 'POST' })
  .validator(checked(input.proposals))
  .handler(({ context, data }) => weekPlan.saveWeekPlanDrafts(context.actor, data.items))
