import { beforeAll, expect, test, vi } from 'vitest'
import { originOf } from '#core/config/hosts.ts'
import { SHOP_HEADER } from '#core/operations/answers.ts'
import { updateAccount } from '#service/accounts/account.ts'
import { requireActor } from '#service/accounts/actor.ts'
import type { Address } from '#service/feature.ts'
import { features, loadFeatures } from '#service/features.ts'
import { cookieOf, signIn, signUp } from '#tests/kit/auth-calls.ts'
import { makeActor, makeMember } from '#tests/kit/make-actor.ts'
import { json, redirectTo } from './answers.ts'
import { answerRequest } from './front-door.ts'

const GUARDS = ['open', 'signedIn', 'shopOwner', 'staff'] as const

beforeAll(async () => {
  await loadFeatures()
  const addresses = GUARDS.map((guard): Address => ({
    host: 'sites',
    method: 'GET',
    path: `/api/${guard}`,
    guard,
    answer: () => json({}),
  }))
  features.push({ addresses })
})

function statusesFor(headers?: HeadersInit): Promise<number[]> {
  const requests = GUARDS.map((guard) => new Request(`${originOf('pelora')}/api/${guard}`, { headers }))
  return Promise.all(requests.map(async (request) => (await answerRequest(request, () => json({}))).status))
}

test('an address answers only those whom its guard lets in', async () => {
  await signUp('ayse@example.com')
  const session = new Headers(cookieOf(await signIn('ayse@example.com')))
  const actor = await requireActor(session)
  expect(await statusesFor()).toEqual([200, 401, 401, 401])
  expect(await statusesFor(session)).toEqual([200, 200, 200, 403])

  const shown = new Headers([...session, [SHOP_HEADER, actor.workspaceId]])
  expect(await statusesFor(shown)).toEqual([200, 200, 200, 403])

  makeMember(makeActor(), 'approver', actor)
  expect((await statusesFor(shown)).slice(0, 2), 'from a page of the shop before').toEqual([200, 409])
  updateAccount(actor.userId, { staffRole: 'mod' })
  expect(await statusesFor(session)).toEqual([200, 200, 403, 200])
})

test('a call that its browser has sent twice is carried out once, unless it had not arrived whole', async () => {
  let carriedOut = 0
  const application = () => json({ times: ++carriedOut }, carriedOut === 1 ? 400 : 200)
  const send = async (name: string, headers = {}) => {
    const named = { 'content-language': name, ...headers }
    const request = new Request(`${originOf('pelora')}/_serverFn/order`, {
      method: 'POST',
      body: '{}',
      headers: named,
    })
    return (await answerRequest(request, application)).text()
  }
  await send('x-call-1')
  const answers = await Promise.all([send('x-call-1'), send('x-call-1'), send('x-call-2')])
  expect(answers).toEqual(['{"times":2}', '{"times":2}', '{"times":3}'])
  expect(await send('x-call-1', { cookie: 'session=another' })).toBe('{"times":4}')
  // What another program tells about its text is no name.
  expect([await send('tr'), await send('tr')]).toEqual(['{"times":5}', '{"times":6}'])
})

test('only the way back from a platform leads to the same page when the browser goes it twice', async () => {
  let visits = 0
  const answer = () => redirectTo(`/connect?visit=${++visits}`)
  features.push({
    addresses: [{ host: 'sites', method: 'GET', path: '/api/trial/:step', guard: 'open', answer }],
  })
  const go = async (step: string, state: string) => {
    const request = new Request(`${originOf('pelora')}/api/trial/${step}?code=1&state=${state}`)
    return (await answerRequest(request, () => json({}))).headers.get('location')
  }
  expect(await go('callback', 'a')).toBe(await go('callback', 'a'))
  expect(await go('callback', 'b')).toBe('/connect?visit=2')
  // A video that was kept for whoever asks again would fill the memory.
  expect(await go('video', 'c')).not.toBe(await go('video', 'c'))
})

test('whoever leaves before the answer is there leaves no fault in the log', async () => {
  const visitor = new AbortController()
  const request = new Request(originOf('pelora'), { signal: visitor.signal })
  const errors = vi.spyOn(console, 'error').mockImplementation(() => {})
  const answer = answerRequest(request, async () => {
    visitor.abort(new Error('aborted'))
    request.signal.throwIfAborted()
    return json({})
  })
  expect((await answer).status).toBe(400)
  expect(errors).not.toHaveBeenCalled()
})
