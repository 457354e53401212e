/*
 * Takes the time from the handler's clock, not from the caller.
 */
import { signedIn } from '#core/operations/guards.ts'
import { noteAdShown } from '#service/ads/ads.ts'

export const reportAdSlotShown = signedIn({ method: 'POST' }).handler(({ context }) =>
  noteAdShown(context.actor, new Date()),
)
