import {
  INVITE_CODE_ALPHABET,
  normalizeInviteCode,
  type ReferralInfo,
} from '#accounts/invites/invite-code.ts'
import { PRODUCT_ORIGIN } from '#core/config/hosts.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { newCode } from '#service/secrets.ts'
import type { UserId } from '#service/store/owner.ts'
import { collection } from '#service/store/store.ts'

const CODE_LENGTH = 8

const codes = collection<{ code: string }, UserId>('invite-code', { keyBy: ({ code }) => code })
/** The code with which an account came. */
const claims = collection<{ code: string }, UserId>('invite-claim')

function unusedCode(): string {
  const code = newCode(INVITE_CODE_ALPHABET, CODE_LENGTH)
  return codes.findByKey(code) ? unusedCode() : code
}

/** Made when it is first asked for, and then kept for life. */
function inviteCodeOf({ userId }: Actor): string {
  return (codes.get(userId, 'own') ?? codes.put(userId, 'own', { code: unusedCode() })).code
}

export function referralOf(actor: Actor): ReferralInfo {
  const code = inviteCodeOf(actor)
  return {
    code,
    link: `${PRODUCT_ORIGIN}/davet/${code}`,
    invited: claims.everyone({ where: { code } }).length,
  }
}

/** Counts once for each account, and never for its own code. */
export function claimInvite({ userId }: Actor, given: string): { ok: boolean } {
  const code = normalizeInviteCode(given)
  const inviter = codes.findByKey(code)?.owner
  if (!inviter || inviter === userId || claims.get(userId, 'own')) return { ok: false }
  claims.put(userId, 'own', { code })
  return { ok: true }
}
