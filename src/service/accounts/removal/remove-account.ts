import { DELETE_CONFIRM_WORD, isDeleteConfirmWord } from '#accounts/session/confirm-word.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { auth } from '#service/accounts/auth.ts'
import { mailAccountDeleted } from '#service/accounts/mails.ts'
import { forgetSignupLead } from '#service/accounts/profile.ts'
import { leavePages } from '#service/bio/bio-settings.ts'
import { logFailure } from '#service/failure.ts'
import { features } from '#service/features.ts'
import { defineJob } from '#service/jobs/jobs.ts'
import { SERVICE, type ServiceId, shopOwnedBy, type UserId } from '#service/store/owner.ts'
import { removeRecordsOf, transaction } from '#service/store/store.ts'
import { dismissTeam } from '#service/team/team.ts'
import { noteRemoval } from './remains.ts'

const SWEEP_AFTER_MS = 10 * 60_000

const NOT_CONFIRMED = {
  tr: `Onaylamak için ${DELETE_CONFIRM_WORD} yaz.`,
  en: `To confirm, type ${DELETE_CONFIRM_WORD}.`,
}

/** Only what is this person's: the work of a team member belongs to the owner's shop, and stays there. */
async function eraseBelongings(userId: UserId): Promise<void> {
  // A feature may need its records to find what it keeps elsewhere; its failure must not keep the others'.
  for (const { forget } of features) await Promise.try(() => forget?.(userId)).catch(logFailure)
  transaction(() => {
    // The team of a deleted owner keeps its accounts, each with an empty shop of its own.
    dismissTeam(shopOwnedBy(userId))
    removeRecordsOf(userId)
  })
}

export async function eraseIfRemoved(userId: UserId): Promise<void> {
  const { internalAdapter } = await auth.$context
  if (!(await internalAdapter.findUserById(userId))) await eraseBelongings(userId)
}

/** A second pass, for a removal that a stop cut short and for whatever work under way wrote afterwards. */
export const sweepRemovedAccount = defineJob<UserId, ServiceId>('sweep-removed-account', ({ input }) => {
  noteRemoval()
  return eraseIfRemoved(input)
})

export async function removeAccount(actor: Actor, confirm: string): Promise<{ ok: boolean; error?: string }> {
  if (!isDeleteConfirmWord(confirm)) return { ok: false, error: NOT_CONFIRMED[actor.locale] }

  sweepRemovedAccount.start(SERVICE, actor.userId, { dueAt: new Date(Date.now() + SWEEP_AFTER_MS) })
  noteRemoval()
  leavePages(actor)
  // Sign-in and sessions go first: an account must never stand open without the records that protect it.
  await (await auth.$context).internalAdapter.deleteUser(actor.userId)
  forgetSignupLead(actor.email)
  await eraseBelongings(actor.userId)
  mailAccountDeleted(actor)
  return { ok: true }
}
