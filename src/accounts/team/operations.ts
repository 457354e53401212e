/*
 * Declares the team's operations: a guard supplies the actor, a schema checks the input where
 * there is one, and the handler passes both to the team services. Managing invitations, members
 * and duties goes through `shopOwner`, reading through `signedIn`. Leaving and accepting go
 * through `betweenShops`, since they change whose shop the person works in.
 */
import { z } from 'zod'
import { checked } from '#core/operations/checked.ts'
import { betweenShops, shopOwner, signedIn } from '#core/operations/guards.ts'
import { id } from '#service/posts/inputs.ts'
import * as invitations from '#service/team/invitations.ts'
import * as team from '#service/team/team.ts'
import { MAX_INVITE_EMAIL_LENGTH, MAX_INVITE_TOKEN_LENGTH, TEAM_DUTIES } from './team.ts'

const locale = z.enum(['tr', 'en'])
/**
 * Shares its limit with the join page, which cuts the token to this length before sending. A
 * smaller limit here alone would turn long tokens into input errors.
 */
const token = z.string().max(MAX_INVITE_TOKEN_LENGTH)

export const getTeam = signedIn()
  .validator(checked(z.object({ locale })))
  .handler(({ context }) => team.readTeam(context.actor))

export const inviteTeamMember = shopOwner({ method: 'POST' })
  .validator(checked(z.object({ email: z.string().max(MAX_INVITE_EMAIL_LENGTH), locale })))
  .handler(({ context, data }) => invitations.invite(context.actor, data.email))

export const cancelTeamInvite = shopOwner({ method: 'POST' })
  .validator(checked(z.object({ id })))
  .handler(({ context, data }) => invitations.cancelInvite(context.actor, data.id))

export const removeTeamMember = shopOwner({ method: 'POST' })
  .validator(checked(z.object({ userId: id })))
  .handler(({ context, data }) => team.removeMember(context.actor, data.userId))

/**
 * `TEAM_DUTIES` also fills the select in the member list, so a duty added there is both offered
 * and accepted.
 */
export const setTeamMemberDuty = shopOwner({ method: 'POST' })
  .validator(checked(z.object({ userId: id, duty: z.enum(TEAM_DUTIES) })))
  .handler(({ context, data }) => team.setDuty(context.actor, data.userId, data.duty))

/**
 * Takes no input: which team is left follows from the actor alone.
 */
export const leaveTeam = betweenShops({ method: 'POST' }).handler(({ context }) =>
  team.leaveTeam(context.actor),
)

export const getTeamInvite = signedIn({ method: 'POST' })
  .validator(checked(z.object({ token })))
  .handler(({ context, data }) => invitations.lookUpInvite(context.actor, data.token))

export const acceptTeamInvite = betweenShops({ method: 'POST' })
  .validator(checked(z.object({ token, locale })))
  .handler(({ context, data }) => invitations.acceptInvite(context.actor, data.token))
