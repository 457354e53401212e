/*
 * Lets a signed-in user list, fill and clear the plan items of their workspace. The workspace
 * comes from the session's actor and is not part of the input, so a request cannot name another
 * one. Both changes check their input first.
 */
import { checked } from '#core/operations/checked.ts'
import { signedIn } from '#core/operations/guards.ts'
import * as input from '#service/planning/inputs.ts'
import * as plan from '#service/planning/plan-items.ts'

export const listCalendarItems = signedIn().handler(({ context }) =>
  plan.listPlanItems(context.actor.workspaceId),
)

export const applyCampaignPlan = signedIn({ method: 'POST' })
  .validator(checked(input.campaign))
  .handler(({ context, data }) => plan.applyCampaignPlan(context.actor.workspaceId, data))

export const removeCalendarItem = signedIn({ method: 'POST' })
  .validator(checked(input.byId))
  .handler(({ context, data }) => plan.removePlanItem(context.actor.workspaceId, data.id))
