/*
 * Tests `enablePush` in the phone app, where the token may come in time, late or never, and in
 * browsers that lack push or deny it. The server operations are mocked, so registered targets are
 * read from the mock's calls.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { enterPhoneApp } from '#tests/kit/phone-app.ts'
import { enablePush, NATIVE_PUSH_OFF_MESSAGE } from './enable-push.ts'
import { getPushPublicKey, registerPushTarget } from './operations.ts'

vi.mock('./operations.ts', () => ({
  setPushEnabled: vi.fn(),
  registerPushTarget: vi.fn(),
  getPushPublicKey: vi.fn(),
}))

afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
  vi.clearAllMocks()
})

const TARGET = { data: { kind: 'fcm', token: 'device-token', notify: true, permissionGranted: true } }

// The wait for a token is 8000 ms, so 7999 just makes it. At 60,000 the promise has already failed
// with the off message, yet the token is still registered and `onOpenedLate` runs once. A late
// null registers nothing.
test.each([
  { name: 'in time', manner: { afterMs: 7999 }, outcome: 'Bildirimler açık.', targets: [[TARGET]], late: 0 },
  {
    name: 'late, after the phone’s question was read',
    manner: { afterMs: 60_000 },
    outcome: NATIVE_PUSH_OFF_MESSAGE,
    targets: [[TARGET]],
    late: 1,
  },
  {
    name: 'late with a no',
    manner: { afterMs: 60_000, saying: [null] },
    outcome: NATIVE_PUSH_OFF_MESSAGE,
    targets: [],
    late: 0,
  },
  { name: 'never', manner: 'refusing' as const, outcome: NATIVE_PUSH_OFF_MESSAGE, targets: [], late: 0 },
])('a phone app that answers $name', async ({ manner, outcome, targets, late }) => {
  vi.useFakeTimers()
  enterPhoneApp({ enableNotifications: manner })
  const onOpenedLate = vi.fn()
  // The catch is attached before the timers run, because the rejection happens while they do and
  // would otherwise count as unhandled.
  const told = enablePush(onOpenedLate).catch((error: Error) => error.message)
  await vi.runAllTimersAsync()
  expect([await told, vi.mocked(registerPushTarget).mock.calls]).toEqual([outcome, targets])
  expect(onOpenedLate).toHaveBeenCalledTimes(late)
})

test('a browser without push says so, and asks for no key', async () => {
  await expect(enablePush()).rejects.toThrow('Bu tarayıcı bildirim gösteremiyor.')
  expect(getPushPublicKey).not.toHaveBeenCalled()
})

test('a browser asks its person at the press itself, before any call', async () => {
  const requestPermission = vi.fn(async () => 'denied')
  vi.stubGlobal('Notification', { requestPermission })
  vi.stubGlobal('PushManager', {})
  // Replaces the whole `navigator`, so `userAgent` is carried over. An empty `serviceWorker` will
  // do, since the denial ends the attempt before a worker is registered.
  vi.stubGlobal('navigator', { userAgent: navigator.userAgent, serviceWorker: {} })
  const told = enablePush()
  // Checked with no await after the call: the question must be asked synchronously, ahead of the
  // first server call.
  expect(requestPermission).toHaveBeenCalledOnce()
  await expect(told).rejects.toThrow('Bildirim izni verilmedi')
})
