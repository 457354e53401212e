import { beforeAll, expect, test } from 'vitest'
import { PRODUCT_ORIGIN } from '#core/config/hosts.ts'
import { loadFeatures } from '#service/features.ts'
import { answerRequest } from '#service/http/front-door.ts'
import { signUp } from '#tests/kit/auth-calls.ts'
import { issueCode, STAND_INS } from './stand-in.ts'

beforeAll(loadFeatures)

test('the phone app learns why Google lets nobody into an account that has a password', async () => {
  await signUp(STAND_INS.google.email)
  const request = new Request(new URL('/api/native/session', PRODUCT_ORIGIN), {
    method: 'POST',
    body: JSON.stringify({ idToken: issueCode('google') }),
  })
  const answer = await answerRequest(request, () => new Response())
  expect(answer.status).toBe(403)
  expect(await answer.json()).toMatchObject({
    error: 'Bu e-posta ile kayıtlı hesap var. E-posta ve şifrenle gir.',
  })
})
