/*
 * Gives a signed-in user the text for a special day, after checking the input and scoping it to
 * their workspace.
 */
import { checked } from '#core/operations/checked.ts'
import { signedIn } from '#core/operations/guards.ts'
import { specialDayText } from '#service/planning/draft-texts.ts'
import * as input from '#service/planning/inputs.ts'

export const getSpecialDayText = signedIn({ method: 'POST' })
  .validator(checked(input.specialDay))
  .handler(({ context, data }) => specialDayText(context.actor.workspaceId, data))
