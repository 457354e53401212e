/*
 * Replaces the opening of the net with a stub, so that only the download and the memory of it are
 * tested. The second call must follow the failure, as it shows that the rejected promise was
 * dropped.
 */
import { expect, test, vi } from 'vitest'
import { isNotLoaded } from '#media/failures.ts'
import { loadProductNet } from './load-product-net.ts'

vi.mock('./product-net.ts', () => ({ openProductNet: () => 'open' }))

test('a download that stands still is given up, and the next attempt begins anew', async () => {
  vi.useFakeTimers()
  vi.stubGlobal('fetch', (_url: string, { signal }: RequestInit = {}) => {
    const body = new ReadableStream({
      start(stream) {
        stream.enqueue(new Uint8Array(9))
        // The stubbed `fetch` has to pass the abort on to its body itself, or reading it would
        // never end.
        signal?.addEventListener('abort', () => stream.error(signal.reason))
      },
    })
    return Promise.resolve(new Response(body))
  })
  const failure = loadProductNet(() => {}).catch((error: unknown) => error)
  await vi.advanceTimersByTimeAsync(60_000)
  expect(isNotLoaded(await failure)).toBe(true)

  vi.stubGlobal('fetch', () => Promise.resolve(new Response('file')))
  expect(await loadProductNet(() => {})).toBe('open')
})
