/*
 * Wraps the team operations as query and mutation options for the components. Changes to the
 * owner's team name the topic `team`, which the team query says it shows. Leaving a team and
 * accepting an invitation carry the key `SHOP_CHANGE` instead and end by loading the page anew, as
 * the shop behind it is another one.
 */
import { mutationOptions, queryOptions } from '@tanstack/react-query'
import { readEmailAddress } from '#core/config/email-address.ts'
import type { Locale } from '#core/config/locale.ts'
import { retryIfLost } from '#core/data/lost-answer.ts'
import type { TeamDuty } from '#core/session/rights.ts'
import { SHOP_CHANGE } from '#core/session/shop-of-page.ts'
import {
  acceptTeamInvite,
  cancelTeamInvite,
  getTeam,
  getTeamInvite,
  inviteTeamMember,
  leaveTeam,
  removeTeamMember,
  setTeamMemberDuty,
} from './operations.ts'
import { EMPTY_SHOP, type PendingInvite } from './team.ts'

declare module '#core/data/topics.ts' {
  // Merges into the interface of the topics module, which makes `team` a known topic there without
  // editing that module.
  interface Topics {
    team: true
  }
}

/**
 * The language is part of the key, so each one has its own cache entry and switching it loads the
 * team again.
 */
export const teamQuery = (locale: Locale) =>
  queryOptions({
    queryKey: ['team', locale],
    meta: { shows: ['team'] },
    queryFn: () => getTeam({ data: { locale } }),
    // The invited person joins elsewhere, while this tab waits.
    refetchOnWindowFocus: true,
  })

export const inviteMemberMutation = (locale: Locale) =>
  mutationOptions({
    mutationFn: (email: string) => inviteTeamMember({ data: { email: readEmailAddress(email), locale } }),
    meta: { changes: ['team'] },
    retry: retryIfLost,
  })

export const cancelInviteMutation = () =>
  mutationOptions({
    mutationFn: ({ id }: PendingInvite) => cancelTeamInvite({ data: { id } }),
    meta: { changes: ['team'] },
    retry: retryIfLost,
  })

export const removeMemberMutation = () =>
  mutationOptions({
    mutationFn: (userId: string) => removeTeamMember({ data: { userId } }),
    meta: { changes: ['team'] },
    retry: retryIfLost,
  })

/**
 * Mutations with the same scope id run one after another. Two quick choices are therefore sent in
 * the order they were made, and the later one is not overtaken.
 */
export const memberDutyMutation = () =>
  mutationOptions({
    mutationFn: (data: { userId: string; duty: TeamDuty }) => setTeamMemberDuty({ data }),
    meta: { changes: ['team'] },
    retry: retryIfLost,
    scope: { id: 'member-duty' },
  })

/**
 * All that the page holds is another shop's afterwards, so it starts anew, and "back" does not lead to it. Until then the
 * change counts as under way.
 */
function startAnew(): Promise<never> {
  // `replace` takes over the current history entry. The promise below never settles, and since the
  // mutation waits for `onSuccess`, it remains pending until the browser has left the page.
  location.replace('/')
  return new Promise(() => {})
}

export const leaveTeamMutation = () =>
  mutationOptions({
    mutationKey: SHOP_CHANGE,
    mutationFn: () => leaveTeam(),
    retry: retryIfLost,
    onSuccess: startAnew,
  })

export const teamInviteQuery = (token: string) =>
  queryOptions({
    queryKey: ['team-invite', token],
    meta: { shows: ['bioPage', 'connections', 'stores', 'posts'] },
    queryFn: async () => {
      const invite = await getTeamInvite({ data: { token } })
      // The defaults come first, so fields in the answer win and absent ones are filled: `{
      // hasPlans: true }` gains `isConnected: false` and an empty `pageName`. An answer without
      // `ownShop` yields the defaults alone.
      return { ...invite, ownShop: { ...EMPTY_SHOP, ...invite.ownShop } }
    },
  })

export const acceptInviteMutation = (token: string, locale: Locale) =>
  mutationOptions({
    mutationKey: SHOP_CHANGE,
    mutationFn: () => acceptTeamInvite({ data: { token, locale } }),
    retry: retryIfLost,
    // A refusal is a successful request with `ok: false`. It must let the mutation settle here, so
    // that the join page can show its message and offer the button again.
    onSuccess: ({ ok }) => (ok ? startAnew() : undefined),
  })
