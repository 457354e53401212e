import { createServerFn } from '@tanstack/react-start'
import { signedIn } from '#core/operations/guards.ts'
import { markOnboarded } from '#service/accounts/profile.ts'

export const completeProductTour = createServerFn({ method: 'POST' })
  .middleware([signedIn])
  .handler(({ context }) => markOnboarded(context.actor))
