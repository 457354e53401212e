/*
 * Turns a looked-up invitation into the reason it cannot be accepted, given as a key into the
 * texts beside it.
 */
import type { TeamInviteLookup } from './team.ts'

export const INVITE_FAULTS = {
  invalid: { tr: 'Bu davet bağlantısı geçersiz.', en: 'This invite link is invalid.' },
  expired: {
    tr: 'Bu davetin süresi dolmuş. Hesap sahibinden yeni davet iste.',
    en: 'This invite has expired. Ask the owner for a new one.',
  },
  spent: {
    tr: 'Bu davet kullanılmış ya da iptal edilmiş.',
    en: 'This invite was already used or cancelled.',
  },
}

/** Why an invitation cannot be accepted by anybody; nothing when it can. */
export function inviteFault({
  found,
  expired,
  status,
}: TeamInviteLookup): keyof typeof INVITE_FAULTS | undefined {
  // The order decides which reason is told: an invitation that is both expired and cancelled reads
  // as `expired`, and one not found is `invalid` whatever its other fields say.
  if (!found) return 'invalid'
  if (expired) return 'expired'
  return status === 'pending' ? undefined : 'spent'
}
