/*
 * Runs the session store against a stubbed `fetch`: what other tabs are told, which credentials a
 * request carries, when a failed read is tried again, and what a page restored from memory shows.
 * The store and the listeners of `followSession` are module state that the tests share, so each
 * begins with what the earlier ones left.
 */
import { afterEach, expect, onTestFinished, test, vi } from 'vitest'
import { markPageUsable } from '#core/browser/page-usable.ts'
import { writeBearerToken } from './bearer-token.ts'
import { followSession, onNextPerson, refreshSession, sessionStore } from './session.ts'

const LAST_USER = 'pelora-last-user'

afterEach(() => {
  vi.unstubAllGlobals()
  vi.useRealTimers()
})

async function readSessionOf(id: string | null): Promise<void> {
  // For a null id the body is null, which the store reads as nobody signed in.
  vi.stubGlobal('fetch', async () => Response.json(id && { user: { id } }))
  await refreshSession()
}

test('a tab tells the others who has signed in, and one with a session of its own does not answer back', async () => {
  await readSessionOf('nermin')
  expect(localStorage.getItem(LAST_USER)).toBe('nermin')

  // Plays another tab in which selin has signed in. Reading nermin again is no news to this tab,
  // so selin's entry must stay.
  localStorage.setItem(LAST_USER, 'selin')
  await readSessionOf('nermin')
  expect(localStorage.getItem(LAST_USER)).toBe('selin')
})

test('a tab with a token keeps the browser’s cookie alive too, and never sends both at once', async () => {
  writeBearerToken('t')
  // Cleared even when the test fails, or the later tests would send this token too.
  onTestFinished(() => writeBearerToken(null))
  // The renewal waits for this; without it only the first call would be made.
  markPageUsable()
  const calls: unknown[] = []
  vi.stubGlobal('fetch', async (address: string, { credentials, headers }: RequestInit) => {
    const token = new Headers(headers).get('authorization')
    calls.push([credentials, token, address.includes('disableRefresh')])
    return Response.json({ user: { id: 'nermin' } })
  })
  await refreshSession()
  // `refreshSession` does not wait for the renewal, so the other two calls are polled for.
  await vi.waitFor(() => expect(calls).toHaveLength(3))
  // First the read itself, with renewal turned off, then the two renewals, the cookie's before the
  // token's.
  expect(calls).toEqual([
    ['omit', 'Bearer t', true],
    ['include', null, false],
    ['omit', 'Bearer t', false],
  ])
})

test('what one person has typed is forgotten for the next, and not when they come back', async () => {
  const forget = vi.fn()
  onNextPerson(forget)
  // The null between leaves nermin as the known person, so her return forgets nothing.
  for (const id of [null, 'nermin', null, 'nermin']) await readSessionOf(id)
  expect(forget).not.toHaveBeenCalled()
  for (const id of [null, 'selin', 'selin']) await readSessionOf(id)
  expect(forget).toHaveBeenCalledOnce()
})

test('a page whose later read fails asks again, though the earlier one was answered, and then once an hour', async () => {
  // Earlier tests have filled the store, and the first read is only repeated while the store is
  // pending.
  sessionStore.set({ user: null, isPending: true })
  const answered = Promise.withResolvers<Response>()
  // The first read is held open, the second fails and the third finds nobody. When the first is
  // answered at last, a later read has begun, so its answer is dropped and the store stays
  // pending. The retry one second later takes the third.
  const reads = [answered.promise, Promise.reject(new TypeError('Failed to fetch')), Response.json(null)]
  vi.stubGlobal('fetch', async () => reads.shift())
  // Set before `followSession`, so that its hourly timer is a fake one as well.
  vi.useFakeTimers()
  followSession()
  document.dispatchEvent(new Event('visibilitychange'))
  answered.resolve(Response.json(null))
  await vi.advanceTimersByTimeAsync(2000)
  expect(sessionStore.get().isPending).toBe(false)

  const ask = vi.fn(async () => Response.json(null))
  vi.stubGlobal('fetch', ask)
  // The hourly timer is already 2 seconds in, so one more hour reaches it once.
  await vi.advanceTimersByTimeAsync(3_600_000)
  expect(ask).toHaveBeenCalledOnce()
})

test('a page that “back” brings out of the browser’s memory shows nothing of somebody who has signed out', async () => {
  followSession()
  await readSessionOf('nermin')
  const comeBack = () => window.dispatchEvent(Object.assign(new Event('pageshow'), { persisted: true }))
  comeBack()
  expect(sessionStore.get().user?.id).toBe('nermin')

  // A sign-out in another tab looks like this. The browser sends no storage event to the tab that
  // makes the change, so nothing has been read again yet.
  localStorage.removeItem(LAST_USER)
  vi.stubGlobal('fetch', async () => Response.json(null))
  comeBack()
  // Checked before any answer can arrive: the old user has to go in the same step as the event.
  expect(sessionStore.get()).toEqual({ user: null, isPending: true })
  await expect.poll(() => sessionStore.get()).toEqual({ user: null, isPending: false })
})
