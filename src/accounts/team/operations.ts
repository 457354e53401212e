import { createServerFn } from '@tanstack/react-start'
import { z } from 'zod'
import { checked } from '#core/operations/checked.ts'
import { betweenShops, shopOwner, signedIn } from '#core/operations/guards.ts'
import { id } from '#service/posts/inputs.ts'
import * as invitations from '#service/team/invitations.ts'
import * as team from '#service/team/team.ts'
import { MAX_INVITE_EMAIL_LENGTH, MAX_INVITE_TOKEN_LENGTH, TEAM_DUTIES } from './team.ts'

const locale = z.enum(['tr', 'en'])
const token = z.string().max(MAX_INVITE_TOKEN_LENGTH)

export const getTeam = createServerFn({ method: 'GET' })
  .middleware([signedIn])
  .validator(checked(z.object({ locale })))
  .handler(({ context }) => team.readTeam(context.actor))

export const inviteTeamMember = createServerFn({ method: 'POST' })
  .middleware([shopOwner])
  .validator(checked(z.object({ email: z.string().max(MAX_INVITE_EMAIL_LENGTH), locale })))
  .handler(({ context, data }) => invitations.invite(context.actor, data.email))

export const cancelTeamInvite = createServerFn({ method: 'POST' })
  .middleware([shopOwner])
  .validator(checked(z.object({ id })))
  .handler(({ context, data }) => invitations.cancelInvite(context.actor, data.id))

export const removeTeamMember = createServerFn({ method: 'POST' })
  .middleware([shopOwner])
  .validator(checked(z.object({ userId: id })))
  .handler(({ context, data }) => team.removeMember(context.actor, data.userId))

export const setTeamMemberDuty = createServerFn({ method: 'POST' })
  .middleware([shopOwner])
  .validator(checked(z.object({ userId: id, duty: z.enum(TEAM_DUTIES) })))
  .handler(({ context, data }) => team.setDuty(context.actor, data.userId, data.duty))

export const leaveTeam = createServerFn({ method: 'POST' })
  .middleware([betweenShops])
  .handler(({ context }) => team.leaveTeam(context.actor))

export const getTeamInvite = createServerFn({ method: 'POST' })
  .middleware([signedIn])
  .validator(checked(z.object({ token })))
  .handler(({ context, data }) => invitations.lookUpInvite(context.actor, data.token))

export const acceptTeamInvite = createServerFn({ method: 'POST' })
  .middleware([betweenShops])
  .validator(checked(z.object({ token, locale })))
  .handler(({ context, data }) => invitations.acceptInvite(context.actor, data.token))
