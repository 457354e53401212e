/*
 * Approves a login request for the signed-in person: the token must be a string, and the server's
 * clock supplies the time.
 */
import { z } from 'zod'
import { checked } from '#core/operations/checked.ts'
import { signedIn } from '#core/operations/guards.ts'
import { approveByLink } from '#service/accounts/two-step/challenges.ts'

export const approveLoginRequest = signedIn({ method: 'POST' })
  .validator(checked(z.object({ token: z.string() })))
  .handler(({ context, data }) => approveByLink(context.actor.userId, data.token, new Date()))
