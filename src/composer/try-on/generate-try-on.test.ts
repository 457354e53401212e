/*
 * Runs `generateTryOn` for a video with the server calls, the toast and the page language
 * replaced, and with fake timers in place of the real waits. The start answer is fixed as running
 * without a url, so each test enters the polling loop and steers it through `status` alone.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { generateTryOn } from './generate-try-on.ts'

/**
 * Hoisted because `vi.mock` factories run before the module's own constants exist.
 */
const { status, toast } = vi.hoisted(() => ({
  status: vi.fn<() => Promise<unknown>>(),
  toast: Object.assign(vi.fn(), { success: vi.fn() }),
}))
vi.mock('./operations.ts', () => ({
  startTryOn: async () => ({ ok: true, jobId: 'job', kind: 'video', status: 'running', resultUrl: null }),
  getTryOnVideoStatus: status,
}))
vi.mock('#core/ui/overlay/toast.ts', () => ({ toast }))
vi.mock('#locale/page-locale.ts', () => ({ pageLocale: () => 'tr' }))

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers().resetAllMocks())

async function generate() {
  // The catch is attached before the timers run, so a rejection never counts as unhandled.
  // `String` turns the error into "Error: …", which the tests can compare as text.
  const ending = generateTryOn({ modelId: 'defne', productImage: 'photo', kind: 'video' }).catch(String)
  await vi.runAllTimersAsync()
  return ending
}

test('a failed request only spends its attempt', async () => {
  status
    .mockRejectedValueOnce(new TypeError('Failed to fetch'))
    .mockResolvedValue({ status: 'ok', resultUrl: '/v' })
  expect(await generate()).toEqual({ jobId: 'job', kind: 'video', url: '/v' })
})

test.each([
  ['Kota doldu.', 'Error: Üretim başarısız: Kota doldu.'],
  ['', 'Error: Video üretilemedi.'],
])('a job that fails with "%s" says so', async (error, sentence) => {
  status.mockResolvedValue({ status: 'error', error })
  expect(await generate()).toBe(sentence)
})

test('a job that never finishes is given up after 75 attempts', async () => {
  status.mockResolvedValue({ status: 'running' })
  expect(await generate()).toBeUndefined()
  expect(status).toHaveBeenCalledTimes(75)
  expect(toast).toHaveBeenLastCalledWith('Video hâlâ işleniyor. Biraz sonra yenile.')
})
