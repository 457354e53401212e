/*
 * Lets a signed-in user mark themselves as onboarded, by a POST request.
 */
import { signedIn } from '#core/operations/guards.ts'
import { markOnboarded } from '#service/accounts/profile.ts'

export const completeProductTour = signedIn({ method: 'POST' }).handler(({ context }) =>
  markOnboarded(context.actor),
)
