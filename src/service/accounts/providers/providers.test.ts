/*
 * Checks through the front door what the phone app gets when it signs in as the played Google
 * person. Both tests use that one email address, so the first must delete its account before the
 * second can sign up with a password.
 */
import { beforeAll, expect, test } from 'vitest'
import { PRODUCT_ORIGIN } from '#core/config/hosts.ts'
import { requireActor } from '#service/accounts/actor.ts'
import { removeAccount } from '#service/accounts/removal/remove-account.ts'
import { securityOf } from '#service/accounts/security.ts'
import { loadFeatures } from '#service/features.ts'
import { answerRequest } from '#service/http/front-door.ts'
import { reset, resetToken, signUp } from '#tests/kit/auth-calls.ts'
import { issueCode, STAND_INS } from './stand-in.ts'

beforeAll(loadFeatures)

/**
 * A code counts once, so each call issues a fresh one.
 */
function enterWithGoogle(): Promise<Response> {
  const request = new Request(new URL('/api/native/session', PRODUCT_ORIGIN), {
    method: 'POST',
    body: JSON.stringify({ idToken: issueCode('google') }),
  })
  return answerRequest(request, () => new Response())
}

test('whoever came with Google can set a first password, which ends the sessions and not that way in', async () => {
  async function enter() {
    const { token } = await (await enterWithGoogle()).json()
    const session = new Headers({ authorization: `Bearer ${token}` })
    const actor = await requireActor(session)
    return { session, actor, ...(await securityOf(actor, session)) }
  }
  const before = await enter()
  expect(before.hasPassword).toBe(false)
  expect(await reset(await resetToken(STAND_INS.google.email))).toBe(200)
  // The reset ended the session from before; entering again below shows that Google still leads
  // into the same account.
  await expect(requireActor(before.session)).rejects.toThrow('Unauthorized')

  const { actor, hasPassword } = await enter()
  expect(hasPassword).toBe(true)
  // This frees the address for the next test.
  await removeAccount(actor, 'sil')
})

test('the phone app learns why Google lets nobody into an account that has a password', async () => {
  await signUp(STAND_INS.google.email)
  const answer = await enterWithGoogle()
  // A sign-in that merely brings no token would be a 401; 403 carries the reason that the app can
  // show.
  expect(answer.status).toBe(403)
  expect(await answer.json()).toMatchObject({
    error: 'Bu e-posta ile kayıtlı hesap var. E-posta ve şifrenle gir.',
  })
})
