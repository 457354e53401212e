/*
 * Offers account removal as a POST operation for a signed-in caller. The validator requires only
 * that `confirm` is a string; the word itself goes on to `removeAccount` with the actor from the
 * context.
 */
import { z } from 'zod'
import { checked } from '#core/operations/checked.ts'
import { signedIn } from '#core/operations/guards.ts'
import { removeAccount } from '#service/accounts/removal/remove-account.ts'

export const deleteAccount = signedIn({ method: 'POST' })
  .validator(checked(z.object({ confirm: z.string() })))
  .handler(({ context, data }) => removeAccount(context.actor, data.confirm))
