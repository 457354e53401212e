import type { TeamMember, TeamState } from '#accounts/team/team.ts'
import { Refusal } from '#core/operations/refusal.ts'
import type { TeamDuty } from '#core/session/rights.ts'
import { membersOf, personName, readAccount, updateAccount } from '#service/accounts/account.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { emailOf } from '#service/accounts/auth.ts'
import { ownerOf, type UserId } from '#service/store/owner.ts'
import { freeSeats, openInvites, TEAM_FULL, TEAM_LIMIT } from './invitations.ts'
import { may, requireRight } from './rights.ts'

const NOT_A_MEMBER = { tr: 'Bu kişi artık ekipte değil.', en: 'This person is no longer in the team.' }

function memberOf(userId: UserId): TeamMember {
  return { userId, name: personName(userId), email: emailOf(userId), duty: readAccount(userId).duty }
}

/** A member learns whose team it is, and nothing of the others. */
export function readTeam(actor: Actor): TeamState {
  const { workspaceId, locale } = actor
  const owner = ownerOf(workspaceId)
  const common = { limit: TEAM_LIMIT, ownerName: personName(owner), ownerEmail: emailOf(owner) }
  if (!may(actor, 'manage')) return { ...common, role: 'member', canInvite: false, members: [], invites: [] }

  const canInvite = freeSeats(workspaceId) > 0
  return {
    ...common,
    role: 'owner',
    canInvite,
    notice: canInvite ? undefined : TEAM_FULL[locale],
    members: membersOf(workspaceId)
      .map(memberOf)
      .sort((a, b) => (a.name || a.email).localeCompare(b.name || b.email, 'tr')),
    invites: openInvites(workspaceId),
  }
}

function findMember(actor: Actor, userId: string): UserId | undefined {
  requireRight(actor, 'manage')
  return membersOf(actor.workspaceId).find((id) => id === userId)
}

/** What they made stays in the shop, and their own records are theirs again. */
export function removeMember(actor: Actor, userId: string): { ok: true } {
  const member = findMember(actor, userId)
  if (member) updateAccount(member, { memberOf: null })
  return { ok: true }
}

export function setDuty(actor: Actor, userId: string, duty: TeamDuty): { ok: true } {
  const member = findMember(actor, userId)
  if (!member) throw new Refusal(NOT_A_MEMBER, 404)
  updateAccount(member, { duty })
  return { ok: true }
}

export function leaveTeam({ userId }: Actor): { ok: true } {
  updateAccount(userId, { memberOf: null })
  return { ok: true }
}
