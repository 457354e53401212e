import { redirect } from '@tanstack/react-router'
import type { Desk } from '#core/config/desk.ts'
import { getSignedOutState } from '#core/session/signed-out-state.ts'
import { preloadLanding } from './landing-modules.ts'

/** A visitor whom the server knows to be signed in gets no landing at all. */
export async function loadHome(desk: Desk) {
  const signedOut = await getSignedOutState()
  if (signedOut === false) throw redirect({ to: '/bugun' })
  await preloadLanding(desk)
  return { signedOut, desk }
}
