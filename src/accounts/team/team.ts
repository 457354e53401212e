import type { Refused } from '#core/operations/answers.ts'
import type { TeamDuty } from '#core/session/rights.ts'

export const TEAM_DUTIES = ['preparer', 'approver'] as const satisfies TeamDuty[]

export const MAX_INVITE_EMAIL_LENGTH = 120

export const JOIN_PATH = '/ekip/katil'
export const MAX_INVITE_TOKEN_LENGTH = 100

export interface TeamMember {
  userId: string
  name: string
  email: string
  duty: TeamDuty
}

export interface PendingInvite {
  id: string
  email: string
  expiresAt: string
}

export interface TeamState {
  /** `member` for whoever is in another owner's team; anything else is an owner. */
  role: string
  /** The owner counts too. */
  limit: number
  notice?: string
  /** A member's own. */
  duty?: TeamDuty
  canInvite: boolean
  ownerName: string
  ownerEmail: string
  members: TeamMember[]
  invites: PendingInvite[]
}

export type InviteResult = { ok: true; link: string; emailed: boolean } | Refused

/** The invited person's, which rests while they are in the team. */
export interface OwnShop {
  /** An account or a store is, and has to be disconnected first. */
  isConnected: boolean
  /** Of its public page, while that is visible. */
  pageName: string
  /** They will be drafts. */
  hasPlans: boolean
}

export const EMPTY_SHOP: OwnShop = { isConnected: false, pageName: '', hasPlans: false }

export interface TeamInviteLookup {
  found: boolean
  /** Anything but `pending` was used or cancelled. */
  status: string
  expired: boolean
  ownerName: string
  email: string
  ownShop: OwnShop
}

export type AcceptResult = { ok: true } | Refused

export const seatsOf = ({ members, limit }: TeamState) => `${members.length + 1} / ${limit}`
