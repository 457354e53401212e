/*
 * Checks that the session is asked for once when the early script and the page both want it, and
 * again when something has made the early answer doubtful. The count of calls to the stubbed
 * `fetch` tells which happened.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { LAST_USER_STORAGE_KEY } from '#core/session/session-call.ts'

const fetched = vi.fn(async () => Response.json(null))
beforeEach(() => vi.stubGlobal('fetch', fetched))

// The early script does its work while it is imported. Unless the modules are forgotten, the next
// test's import would run nothing.
afterEach(() => {
  vi.resetModules()
  vi.unstubAllGlobals()
  fetched.mockClear()
  delete window.__peloraEarly
})

const askEarly = () => import('./early-script.ts')
const askAsPage = async () => (await import('#core/session/session.ts')).fetchSession()

test.each([
  ['nothing has happened', () => {}, 1],
  [
    'another tab has told of somebody else',
    () => window.dispatchEvent(new StorageEvent('storage', { key: LAST_USER_STORAGE_KEY })),
    2,
  ],
  ['the page was left, perhaps to sign out', () => document.dispatchEvent(new Event('visibilitychange')), 2],
])('the early answer about the session, when %s', async (_what, happen, calls) => {
  await askEarly()
  happen()
  await askAsPage()
  expect(fetched).toHaveBeenCalledTimes(calls)
})

test('nothing is asked twice where the page was quicker', async () => {
  await askAsPage()
  // Each has files of its own.
  vi.resetModules()
  await askEarly()
  expect(fetched).toHaveBeenCalledTimes(1)
})
