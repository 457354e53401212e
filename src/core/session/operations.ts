/*
 * Joins guarded calls to the account service: a guard comes first, then for the writes a schema,
 * then a handler that passes the work on. The signed-in operations hand over `context.actor`, so
 * whose data is touched comes from the guard and not from the input. The sign-up lead goes through
 * `open` instead and passes on its data alone.
 */
import { z } from 'zod'
import { checked } from '#core/operations/checked.ts'
import { open, signedIn } from '#core/operations/guards.ts'
import * as profile from '#service/accounts/profile.ts'
import { shellSummaryOf } from '#service/shell/summary.ts'
import { MAX_NAME_LENGTH } from './account.ts'

/**
 * Trimmed before it is measured, so spaces around a name do not count towards the limit.
 */
const name = z.string().trim().max(MAX_NAME_LENGTH)
const phone = z.string().max(40)
/**
 * The optional group lets an empty string through, so a profile can be saved without a picture.
 * The limit counts characters, not bytes: base64 carries 3 bytes in 4 characters, so 400,000 of
 * them hold just under 300,000 bytes.
 */
const avatar = z
  .string()
  .max(400_000)
  .regex(/^(data:image\/(jpeg|png|webp);base64,[\w+/=]+)?$/)

export const getEntitlement = signedIn().handler(({ context }) => profile.openShop(context.actor))

export const getAccountHome = signedIn().handler(({ context }) => profile.accountHomeOf(context.actor))

export const getAccountIdentity = signedIn().handler(({ context }) => profile.identityOf(context.actor))

export const getShellSummary = signedIn().handler(({ context }) => shellSummaryOf(context.actor))

export const saveProfile = signedIn({ method: 'POST' })
  .validator(
    checked(
      z.object({
        nickname: name,
        avatarData: avatar,
        fullName: name.optional(),
        businessName: name.optional(),
      }),
    ),
  )
  .handler(({ context, data }) => profile.saveProfile(context.actor, data))

export const savePhone = signedIn({ method: 'POST' })
  .validator(checked(z.object({ phone })))
  .handler(({ context, data }) => profile.savePhone(context.actor, data.phone))

/** Whether the address is a real one is for the sign-up to say, which follows. */
export const submitSignupLead = open({ method: 'POST' })
  .validator(checked(z.object({ email: z.string().max(254), phone, disclosureAccepted: z.literal(true) })))
  .handler(({ data }) => profile.keepSignupLead(data))

export const takeFiles = [saveProfile]
