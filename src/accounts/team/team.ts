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
  canInvite: boolean
  ownerName: string
  ownerEmail: string
  members: TeamMember[]
  invites: PendingInvite[]
}

export type InviteResult = { ok: true; link: string; emailed: boolean } | { ok: false; message: string }

export interface TeamInviteLookup {
  found: boolean
  /** Anything but `pending` was used or cancelled. */
  status: string
  expired: boolean
  ownerName: string
  email: string
}

export type AcceptResult = { ok: true } | { ok: false; message: string }

export const seatsOf = ({ members, limit }: TeamState) => `${members.length + 1} / ${limit}`

export const INVITE_FAULTS = {
  invalid: { tr: 'Bu davet bağlantısı geçersiz.', en: 'This invite link is invalid.' },
  expired: {
    tr: 'Bu davetin süresi dolmuş. Hesap sahibinden yeni davet iste.',
    en: 'This invite has expired. Ask the owner for a new one.',
  },
  spent: { tr: 'Bu davet kullanılmış ya da iptal edilmiş.', en: 'This invite was already used or cancelled.' },
}

/** Why an invitation cannot be accepted by anybody; nothing when it can. */
export function inviteFault({ found, expired, status }: TeamInviteLookup): keyof typeof INVITE_FAULTS | undefined {
  if (!found) return 'invalid'
  if (expired) return 'expired'
  return status === 'pending' ? undefined : 'spent'
}
