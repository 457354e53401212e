/*
 * Holds the sign-in to its refusals: addresses that are not the provider's, answers without an
 * address, and popups that close without a token. The sign-in client is replaced by a stub whose
 * `social` answer each case sets, so the tests choose what the server seems to have said.
 */
import { afterEach, describe, expect, test, vi } from 'vitest'
import { isAllowedProviderUrl, returnsToAnotherMachine } from './provider-hosts.ts'
import { signInWithProvider } from './provider-sign-in.ts'
import { POPUP_MESSAGE_SOURCE, waitForPopupToken } from './sign-in-popup.ts'

/**
 * Vitest lifts `vi.mock` above the imports, so the stub is lifted with it, or the factory could
 * run before the stub exists.
 */
const social = vi.hoisted(() => vi.fn())
vi.mock('./auth-client.ts', () => ({ authClient: { signOut: async () => ({}), signIn: { social } } }))

afterEach(() => void vi.useRealTimers())

test.each([
  ['facebook', 'https://m.facebook.com/dialog', true],
  ['facebook', 'http://www.facebook.com/dialog', false],
  ['facebook', 'https://facebook.com.evil.example', false],
  ['microsoft', 'https://x.com/i/oauth2', false],
  ['apple', 'no address', false],
] as const)('%s at %s: %s', (provider, address, isAllowed) => {
  expect(isAllowedProviderUrl(provider, address)).toBe(isAllowed)
})

// The page stands at localhost:8080. A public address is not counted as another machine, though
// its host differs from the page's.
test.each([
  ['http://localhost:3000/back', true],
  ['http://localhost:8080/back', false],
  ['https://pelora.example/back', false],
])('Google returning to %s leads to another machine: %s', (wayBack, isElsewhere) => {
  const address = `https://accounts.google.com/?redirect_uri=${encodeURIComponent(wayBack)}`
  expect(returnsToAnotherMachine(address, 'localhost:8080')).toBe(isElsewhere)
})

// Microsoft's address fails its list of hosts, while Google's, which is not branded, is stopped by
// `safeHref`. An error answer has no address, and its own message is not what the person reads.
test.each([
  ['microsoft', { data: { url: 'https://evil.example' } }, 'Giriş adresi doğrulanamadı.'],
  ['duda-google', { data: { url: 'javascript:alert(1)' } }, 'Giriş adresi doğrulanamadı.'],
  ['duda-google', { error: {} }, 'Google girişi başlatılamadı. Yeniden dene.'],
  ['apple', { error: { message: 'Provider not found' } }, 'Giriş başlatılamadı. Yeniden dene.'],
])('%s answered with %j is not followed', async (provider, answer, sentence) => {
  const leave = vi.spyOn(location, 'assign')
  social.mockResolvedValue(answer)
  await expect(signInWithProvider(provider)).rejects.toThrow(sentence)
  expect(leave).not.toHaveBeenCalled()
})

describe('a popup that has closed', () => {
  const post = (origin: string, token: string) =>
    window.dispatchEvent(
      new MessageEvent('message', { origin, data: { source: POPUP_MESSAGE_SOURCE, token } }),
    )

  // The popup is closed from the start. A token 600 ms later still counts; by 800 ms the wait has
  // ended with null.
  test.each([
    [600, 'own'],
    [800, null],
  ])('and speaks %i ms later gives %s; another origin is never heard', async (ms, token) => {
    vi.useFakeTimers()
    const waiting = waitForPopupToken({ closed: true })
    // Sent first, so a wait that listened to other origins would give 'foreign'.
    post('https://evil.example', 'foreign')
    vi.advanceTimersByTime(ms)
    post(location.origin, 'own')
    expect(await waiting).toBe(token)
    expect(vi.getTimerCount()).toBe(0)
  })
})
