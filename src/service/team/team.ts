/*
 * Shows a shop's team to its owner or to a member, and changes or ends a person's place in it.
 * Membership is cleared in the member's own account, where `memberOf` names the workspace. An
 * owner's request goes through `findMember`, which asks for the right and searches the owner's own
 * team. Removal, a member's own leaving and `endTeams` all come to `leave`; `dismiss` adds a
 * notice for the member who was put out.
 */
import type { TeamMember, TeamState } from '#accounts/team/team.ts'
import type { Bilingual } from '#core/config/locale.ts'
import { Refusal } from '#core/operations/refusal.ts'
import type { TeamDuty } from '#core/session/rights.ts'
import { membersOf, personName, readAccount, updateAccount } from '#service/accounts/account.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { emailOf } from '#service/accounts/auth.ts'
import { introduce, introduceShop } from '#service/accounts/introduce.ts'
import { forgetShop, notify, withdraw } from '#service/notifications/notify.ts'
import { ownerOf, shopOwnedBy, type UserId, type WorkspaceId } from '#service/store/owner.ts'
import {
  closeInvites,
  DISMISSAL_TAG,
  freeSeats,
  joinedTag,
  openInvites,
  TEAM_FULL,
  TEAM_LIMIT,
} from './invitations.ts'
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
  if (!may(actor, 'manage'))
    return {
      ...common,
      role: 'member',
      duty: readAccount(actor.userId).duty,
      canInvite: false,
      members: [],
      invites: [],
    }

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

/**
 * The string from the request is compared with the members of the actor's own workspace, and the
 * matching id of that list is returned. An id from another team therefore gives undefined, and
 * each caller decides what that means.
 */
function findMember(actor: Actor, userId: string): UserId | undefined {
  requireRight(actor, 'manage')
  return membersOf(actor.workspaceId).find((id) => id === userId)
}

/** What they made stays in the shop, and their own records are theirs again. */
function leave(userId: UserId): void {
  // This local `memberOf` is a workspace id and hides the function of the same name. It is read
  // before the update clears it, because the two calls after the update still need the old value.
  // Without a team nothing happens, so a second call does no harm.
  const { memberOf } = readAccount(userId)
  if (!memberOf) return
  updateAccount(userId, { memberOf: null })
  forgetShop(userId, memberOf)
  withdraw(ownerOf(memberOf), joinedTag(userId))
}

function dismiss(member: UserId, workspaceId: WorkspaceId): void {
  const shop = introduceShop(workspaceId)
  leave(member)
  // Where the shop's name is empty, the inner expression is the empty string too, and the text
  // begins with its second sentence.
  notify(member, {
    product: 'pelora',
    title: { tr: 'Artık ekipte değilsin', en: 'You are no longer in the team' },
    // An owner who has deleted the account may have left no name.
    body: {
      tr: `${shop.tr && `Ekip: ${shop.tr}. `}Bundan sonra kendi işletmende çalışıyorsun.`,
      en: `${shop.en && `Team: ${shop.en}. `}From now on you work in your own business.`,
    },
    path: '/',
    isOpen: false,
    tag: DISMISSAL_TAG,
    isUrgent: true,
  })
}

/**
 * No right is asked for here, since there is no actor: the caller answers for the decision.
 */
export function dismissTeam(workspaceId: WorkspaceId): void {
  for (const member of membersOf(workspaceId)) dismiss(member, workspaceId)
}

/**
 * An id that is not in the team also gets `ok`, so a repeated removal succeeds and sends no second
 * notice. `setDuty` refuses the same case with 404.
 */
export function removeMember(actor: Actor, userId: string): { ok: true } {
  const member = findMember(actor, userId)
  if (member) dismiss(member, actor.workspaceId)
  return { ok: true }
}

/** Takes them out of every team, their own included, and names what has ended. */
export function endTeams(userId: UserId): Bilingual[] {
  // All names are gathered before anything is ended, since the members could no longer be listed
  // afterwards. `closeInvites` does both at once: it closes the invitations and gives their
  // addresses. Somebody in another's team who has two members and one open invitation gets 1 + 2 +
  // 1 = 4 lines.
  const own = shopOwnedBy(userId)
  const { memberOf } = readAccount(userId)
  const left = memberOf && introduceShop(memberOf)
  const others = [
    ...membersOf(own).map((id) => introduce(id, personName(id))),
    ...closeInvites(own).map((email) => ({ tr: email, en: email })),
  ]

  leave(userId)
  dismissTeam(own)
  return [
    ...(left ? [{ tr: `Bulunduğun ekip: ${left.tr}`, en: `The team that you were in: ${left.en}` }] : []),
    ...others.map(({ tr, en }) => ({ tr: `Ekibindeki yeri: ${tr}`, en: `A place in your team: ${en}` })),
  ]
}

export function setDuty(actor: Actor, userId: string, duty: TeamDuty): { ok: true } {
  const member = findMember(actor, userId)
  if (!member) throw new Refusal(NOT_A_MEMBER, 404)
  updateAccount(member, { duty })
  return { ok: true }
}

export function leaveTeam({ userId }: Actor): { ok: true } {
  leave(userId)
  return { ok: true }
}
