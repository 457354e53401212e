import { afterEach, expect, test, vi } from 'vitest'
import { enablePush, NATIVE_PUSH_OFF_MESSAGE } from './enable-push.ts'
import { getPushPublicKey, registerPushTarget } from './operations.ts'

vi.mock('./operations.ts', () => ({
  setPushEnabled: vi.fn(),
  registerPushTarget: vi.fn(),
  getPushPublicKey: vi.fn(),
}))

function playPhoneApp(answersAfterMs: number): void {
  vi.useFakeTimers()
  window.PeloraNative = {
    enableNotifications: () => setTimeout(() => window.__peloraPushToken?.('token'), answersAfterMs),
  }
}

afterEach(() => {
  delete window.PeloraNative
  vi.useRealTimers()
  vi.clearAllMocks()
})

test.each([
  [
    7999,
    'Bildirimler açık.',
    [[{ data: { kind: 'fcm', token: 'token', notify: true, permissionGranted: true } }]],
  ],
  [8001, NATIVE_PUSH_OFF_MESSAGE, []],
])('a phone app that answers after %i ms: %s', async (delay, sentence, calls) => {
  playPhoneApp(delay)
  const outcome = enablePush().catch((error: Error) => error.message)
  await vi.runAllTimersAsync()
  expect([await outcome, vi.mocked(registerPushTarget).mock.calls]).toEqual([sentence, calls])
})

test('a browser without push says so, and asks for no key', async () => {
  await expect(enablePush()).rejects.toThrow('Bu tarayıcı bildirim gösteremiyor.')
  expect(getPushPublicKey).not.toHaveBeenCalled()
})
