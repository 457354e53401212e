/*
 * Offers drafting and approving as POST operations for signed-in people. The input is checked
 * before a handler runs, and the actor comes from the session's context, never from the data sent.
 */
import { checked } from '#core/operations/checked.ts'
import { signedIn } from '#core/operations/guards.ts'
import { approveSnap } from '#service/snap/approve-snap.ts'
import { draftSnap } from '#service/snap/draft-snap.ts'
import { snapApproval, snapPhoto } from '#service/snap/inputs.ts'

export const draftSnapPost = signedIn({ method: 'POST' })
  .validator(checked(snapPhoto))
  .handler(({ context, data }) => draftSnap(context.actor, data))

export const approveSnapDraft = signedIn({ method: 'POST' })
  .validator(checked(snapApproval))
  .handler(({ context, data }) => approveSnap(context.actor, data))

export const takeFiles = [draftSnapPost, approveSnapDraft]
