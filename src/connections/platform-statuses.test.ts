/*
 * Covers how fetched platform statuses are cached and survive bad answers, and how missing
 * settings turn a platform to coming soon. The first test is one story: the last good answer lives
 * in module state, so its steps depend on their order.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { fetchPlatformStatuses } from './platform-status-query.ts'
import { applyPlatformCredentials, defaultPlatformStatuses } from './platform-statuses.ts'

afterEach(() => {
  vi.unstubAllGlobals()
  vi.useRealTimers()
})

test('the staff site is asked every 15 seconds at most, and its failures change nothing', async () => {
  const fetch = vi.fn()
  vi.stubGlobal('fetch', fetch)
  vi.useFakeTimers({ toFake: ['Date'] })

  // A failure before any good answer stores nothing, so the next call asks again at once.
  fetch.mockRejectedValueOnce(new TypeError('Failed to fetch'))
  expect(await fetchPlatformStatuses()).toEqual(defaultPlatformStatuses())

  const set = { tiktok: 'gizli', pinterest: 'aktif' }
  fetch.mockResolvedValueOnce(Response.json({ statuses: set }))
  const good = { ...defaultPlatformStatuses(), ...set }
  expect(await fetchPlatformStatuses()).toEqual(good)

  // An age of 14,999 ms is still below 15,000 and is served from memory; one more millisecond ends
  // that.
  vi.advanceTimersByTime(14_999)
  expect(await fetchPlatformStatuses()).toEqual(good)
  expect(fetch).toHaveBeenCalledTimes(2)

  vi.advanceTimersByTime(1)
  // In turn: a body that is no JSON, a list where a record belongs, and a failed response with a
  // fitting body.
  for (const bad of [
    new Response('<html>'),
    Response.json({ statuses: [] }),
    Response.json({ statuses: {} }, { status: 500 }),
  ]) {
    fetch.mockResolvedValueOnce(bad)
    expect(await fetchPlatformStatuses()).toEqual(good)
  }
  // Two requests before and three here: a bad answer does not renew the age.
  expect(fetch).toHaveBeenCalledTimes(5)
})

test.each([
  [{ BLUESKY_IDENTIFIER: 'a', BLUESKY_APP_PASSWORD: 'b' }, 'gizli'],
  [{ BLUESKY_CLIENT_ID: 'a' }, 'yakinda'],
  [{ BLUESKY_CLIENT_ID: 'a', BLUESKY_CLIENT_SECRET: '  ' }, 'yakinda'],
])('with the settings %o a hidden Bluesky is %s', (credentials, bluesky) => {
  // Frozen, so a write to the input instead of a copy would throw.
  const statuses = Object.freeze({ ...defaultPlatformStatuses(), bluesky: 'gizli' as const })
  expect(applyPlatformCredentials(statuses, credentials)).toEqual({ ...statuses, bluesky })
})
