/*
 * Follows the start of a connection from the phone app's page, with the ticket operation mocked.
 * There are two ways out, the app's `openExternal` and `location.assign`, and the tests compare
 * which was taken and with what address. The last test covers what the composer's start remembers.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { enterPhoneApp, type PhoneApp } from '#tests/kit/phone-app.ts'
import { readConnectReturn } from './connect.ts'
import { createConnectTicket } from './operations.ts'
import { openConnectStart, startPlatformConnect } from './start-connecting.ts'

vi.mock('./operations.ts', () => ({ createConnectTicket: vi.fn() }))

const assign = vi.spyOn(location, 'assign').mockReturnValue()

beforeEach(() => {
  localStorage.clear()
  assign.mockClear()
  vi.spyOn(globalThis, 'fetch').mockResolvedValue(new Response())
  vi.mocked(createConnectTicket).mockResolvedValue({ ticket: 'one-time' })
})

const START = '/api/connect/x/start?surface='

// An app that refuses has still been called, with the `app` address; the page then leaves by the
// `web` one, which carries no ticket. An app without the method is not called.
test.for<[string, PhoneApp, { calls: unknown[]; left: string[] }]>([
  [
    'opens the start outside, with a ticket',
    {},
    { calls: [['openExternal', `${location.origin}${START}app&lang=en&ticket=one-time`]], left: [] },
  ],
  [
    'goes there itself when the app refuses',
    { openExternal: 'refusing' },
    { calls: [['openExternal', expect.any(String)]], left: [`${START}web&lang=en`] },
  ],
  [
    'goes there itself when the app cannot',
    { openExternal: 'missing' },
    { calls: [], left: [`${START}web&lang=en`] },
  ],
])('the phone app’s page %s', async ([, app, { calls, left }]) => {
  const made = enterPhoneApp(app)
  expect((await openConnectStart('x')).leavesPage).toBe(left.length > 0)
  expect([made, assign.mock.calls.flat()]).toEqual([calls, left])
})

test('a server that gives no ticket holds up no start, and a second press opens nothing more', async () => {
  vi.mocked(createConnectTicket).mockRejectedValue(new Error('No such operation'))
  const calls = enterPhoneApp()
  // Both presses share the promise kept while a start is under way, so one call is recorded. The
  // failed ticket becomes an empty string, and the address ends at `lang=en`.
  await Promise.all([openConnectStart('x'), openConnectStart('x')])
  expect(calls).toEqual([['openExternal', `${location.origin}${START}app&lang=en`]])
})

// `whatsapp` is turned down before anything is remembered, so `x` stands.
test('a start from the composer is remembered', () => {
  expect([startPlatformConnect('x'), startPlatformConnect('whatsapp')]).toEqual([true, false])
  expect(readConnectReturn()).toBe('x')
})
