import { expect, test } from 'vitest'
import { PRODUCT_ORIGIN } from '#core/config/hosts.ts'
import { cookieOf, signIn, signUp } from '#tests/kit/auth-calls.ts'
import { answerOnce } from './answer-once.ts'

const MEGABYTE = 2 ** 20

let carriedOut = 0

async function send(name: string, headers: Record<string, string>, bytes = 10) {
  const url = new URL(`${PRODUCT_ORIGIN}/_serverFn/order`)
  const request = new Request(url, { method: 'POST', headers: { ...headers, 'content-language': name } })
  const { status } = await answerOnce(request, url, () => {
    carriedOut++
    return Promise.resolve(new Response(new Uint8Array(bytes)))
  })
  return status
}

async function flood(headers: Record<string, string>) {
  for (let call = 0; call < 70; call++) await send(`x-call-flood-${call}`, headers, MEGABYTE)
}

test('however many answers are asked for, no change of a signed-in person is made twice', async () => {
  await signUp('baker@example.com')
  const baker = cookieOf(await signIn('baker@example.com'))
  const madeUp = { cookie: baker.cookie.replace('session_token=', 'session_token=x') }
  await send('x-call-1', baker)
  await send('x-call-1', madeUp)

  await flood(madeUp)
  carriedOut = 0
  expect(await send('x-call-1', baker)).toBe(200)
  expect(carriedOut).toBe(0)
  await send('x-call-1', madeUp)
  expect(carriedOut, "a stranger's answer made room").toBe(1)

  await flood(baker)
  carriedOut = 0
  expect(await send('x-call-1', baker), 'a lost answer, as the page knows it').toBe(504)
  expect(carriedOut).toBe(0)
})
