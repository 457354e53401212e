/*
 * Checks how addresses map to family sites, when polling rests, and how screen updates run with
 * and without a browser transition. Fake clocks stand in for the long waits. The transition tests
 * share the module's running and slow-device flags, so their order matters: each must leave the
 * running flag cleared, and the one that marks the device as slow comes last.
 */
import { afterEach, expect, onTestFinished, test, vi } from 'vitest'
import { familySiteForHref } from './family-sites.ts'
import { pauseQueriesWhenIdle } from './idle.ts'
import { safeStartViewTransition } from './view-transitions.ts'

afterEach(() => void vi.useRealTimers())

test.each([
  ['http://ardena.dovrel.localhost/bugun', 'tarvik'],
  ['http://ADS.dovrel.localhost', 'ads'],
  ['http://www.dovrel.localhost/yasal', 'hallor'],
  ['http://dovrel.localhost/git?next=http://admin.dovrel.localhost/', 'admin'],
  ['http://dovrel.localhost/git?next=http://pelora.dovrel.localhost/bugun', undefined],
  ['/posts', undefined],
  ['https://ads.example.com', undefined],
  ['http://sandbox.dovrel.localhost', undefined],
  ['http://', undefined],
])('%s leads to the family site %s', (href, key) => {
  // The base address is itself a family site, so a link that ends on the same host, as in the
  // fifth row, gives undefined. URL parsing lowercases the host, which is why ADS matches its
  // prefix.
  expect(familySiteForHref(href, new URL('http://pelora.dovrel.localhost/bugun'))?.key).toBe(key)
})

test('polls rest after ten minutes without a touch, until the next one', () => {
  vi.useFakeTimers()
  const setFocused = vi.fn()
  onTestFinished(pauseQueriesWhenIdle({ setFocused }))
  vi.advanceTimersByTime(9 * 60_000)
  window.dispatchEvent(new Event('keydown'))
  vi.advanceTimersByTime(9 * 60_000)
  expect(setFocused).not.toHaveBeenCalled()
  // The key press at minute 9 restarted the count, so at minute 18 only nine minutes had passed.
  // The check at minute 19 reports false, within these five minutes.
  vi.advanceTimersByTime(5 * 60_000)
  window.dispatchEvent(new Event('pointermove'))
  expect(setFocused.mock.calls).toEqual([[false], [undefined]])
})

test('every update runs once, whatever becomes of its transition', async () => {
  const update = vi.fn(async () => {})
  const end = Promise.withResolvers<void>()
  // The first call throws and later ones reject ready, while finished stays open until the test
  // resolves it.
  const start = vi
    .fn()
    .mockImplementationOnce(() => {
      throw new Error('Not now')
    })
    .mockImplementation((run: () => Promise<void>) => ({
      ready: Promise.reject(new Error('Transition was skipped')),
      updateCallbackDone: run(),
      finished: end.promise,
    }))

  // Four paths in turn: no browser support yet, a start that throws, a transition whose ready
  // rejects, and a direct update while that one still runs.
  await safeStartViewTransition(update)
  Object.assign(document, { startViewTransition: start })
  await safeStartViewTransition(update)
  await safeStartViewTransition(update)
  await safeStartViewTransition(update)
  expect(update).toHaveBeenCalledTimes(4)
  expect(start, 'none is started while one runs').toHaveBeenCalledTimes(2)

  end.resolve()
  await expect.poll(() => document.documentElement.className).toBe('')
})

test('after a transition that kept somebody waiting, no picture is taken of the old screen', async () => {
  vi.useFakeTimers()
  const start = vi.fn((run: () => Promise<void>) => {
    // 150 ms is above the 70 ms limit, so the first round marks the device as slow and the second
    // fades without calling start.
    const ready = new Promise((resolve) => setTimeout(resolve, 150))
    return { ready, updateCallbackDone: run(), finished: ready }
  })
  Object.assign(document, { startViewTransition: start })
  const update = vi.fn(async () => {})

  for (let move = 0; move < 2; move++) {
    await safeStartViewTransition(update)
    expect(document.documentElement.className).toBe('page-arriving')
    await vi.runAllTimersAsync()
    expect(document.documentElement.className).toBe('')
  }
  expect([update.mock.calls.length, start.mock.calls.length]).toEqual([2, 1])
})
