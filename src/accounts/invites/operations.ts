/*
 * Defines the two invite operations for signed-in callers, reading one's referral and claiming a
 * code. Both take the account from the context and not from the data sent.
 */
import { z } from 'zod'
import { checked } from '#core/operations/checked.ts'
import { signedIn } from '#core/operations/guards.ts'
import { claimInvite, referralOf } from '#service/invites/invites.ts'

export const getReferral = signedIn().handler(({ context }) => referralOf(context.actor))

export const claimInviteCode = signedIn({ method: 'POST' })
  .validator(checked(z.object({ code: z.string().max(100), locale: z.enum(['tr', 'en']) })))
  .handler(({ context, data }) => claimInvite(context.actor, data.code))
