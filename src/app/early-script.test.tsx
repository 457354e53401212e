import { afterEach, expect, test, vi } from 'vitest'
import { LAST_USER_STORAGE_KEY } from '#core/session/session-call.ts'
import { fetchSession } from '#core/session/session.ts'

afterEach(() => {
  vi.resetModules()
  vi.unstubAllGlobals()
})

test.each([
  ['nothing has happened', () => {}, 1],
  [
    'another tab has told of somebody else',
    () => window.dispatchEvent(new StorageEvent('storage', { key: LAST_USER_STORAGE_KEY })),
    2,
  ],
  ['the page was left, perhaps to sign out', () => document.dispatchEvent(new Event('visibilitychange')), 2],
])('the early answer about the session, when %s', async (_what, happen, calls) => {
  const fetched = vi.fn(async () => Response.json(null))
  vi.stubGlobal('fetch', fetched)
  await import('./early-script.ts')
  happen()
  await fetchSession()
  expect(fetched).toHaveBeenCalledTimes(calls)
})
