import { redirect } from '@tanstack/react-router'
import { getSignedOutState, type SignedOutState } from '#core/session/signed-out-state.ts'

/** A visitor whom the server knows to be signed in gets no landing at all. */
export async function signedOutOrToday(): Promise<SignedOutState> {
  const signedOut = await getSignedOutState()
  if (signedOut === false) throw redirect({ to: '/bugun' })
  return signedOut
}
