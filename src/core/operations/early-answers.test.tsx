/*
 * Checks when an answer fetched ahead may stand in for a later call. The stub answers with a
 * running number, and the early request before each test is number 1, so the number read tells
 * which request served.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { fetchEarly, fetchInPageLanguage } from './fetch-json.ts'

const READ = '/_serverFn/posts'
let sent: number

beforeEach(() => {
  // Only `Date` is faked, as the age of an answer is measured with it.
  vi.useFakeTimers({ toFake: ['Date'] })
  sent = 0
  vi.stubGlobal('fetch', async () => new Response(String(++sent)))
  fetchEarly(READ, { headers: { authorization: 'Bearer nermin' } })
})
afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
  window.__peloraEarly?.clear()
  history.replaceState(null, '', '/')
})

/** Which of the requests answered. */
async function read(token = 'nermin', address = READ): Promise<number> {
  const answer = await fetchInPageLanguage(address, { headers: { authorization: `Bearer ${token}` } })
  return Number(await answer.text())
}

// Taking an answer removes it, so the second read goes out as request 2.
test('an early answer is used once', async () => {
  expect([await read(), await read()]).toEqual([1, 2])
})

test.each([
  ['another read', () => read('nermin', '/_serverFn/orders')],
  ['somebody else', () => read('selin')],
  [
    'another language',
    () => {
      history.replaceState(null, '', '?lang=tr')
      return read()
    },
  ],
  [
    'whoever comes late',
    () => {
      // An answer must be younger than 20,000 ms, so at exactly that age it is refused.
      vi.advanceTimersByTime(20_000)
      return read()
    },
  ],
])('it is not for %s', async (_who, ask) => {
  expect(await ask()).toBe(2)
})

// The sign-out is itself request 2, which makes the fresh read number 3.
test('it does not outlive a change or a sign-out', async () => {
  await fetchInPageLanguage('/api/auth/sign-out', { method: 'POST' })
  expect(await read()).toBe(3)
})

test('one that was lost is asked for again', async () => {
  // The failing stub must stand before `fetchEarly` asks; the read then falls through to the next
  // one.
  vi.stubGlobal('fetch', () => Promise.reject(new TypeError('Failed to fetch')))
  fetchEarly('/_serverFn/orders', { headers: { authorization: 'Bearer nermin' } })
  vi.stubGlobal('fetch', async () => new Response('5'))
  expect(await read('nermin', '/_serverFn/orders')).toBe(5)
})
