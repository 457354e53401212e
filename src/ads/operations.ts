import { createServerFn } from '@tanstack/react-start'
import { signedIn } from '#core/operations/guards.ts'
import { noteAdShown } from '#service/ads/ads.ts'

export const reportAdSlotShown = createServerFn({ method: 'POST' })
  .middleware([signedIn])
  .handler(({ context }) => noteAdShown(context.actor, new Date()))
