/*
 * Holds the inline script and the module to the same rules by running both against one fake page.
 * `makePage` builds that page, runs the script in a context of its own and stubs the same objects
 * as globals for the module, so both share flag and counter. Tests then fire events by hand and
 * move the fake clock to let the server's answer arrive.
 */
import { runInNewContext } from 'node:vm'
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { CHUNK_RELOAD_SCRIPT } from './chunk-reload-script.ts'
import { CHUNK_RELOAD_STORAGE_KEY, recoverLostCode, reloadOnceForChunkError } from './chunk-reload.ts'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

function makePage({
  counter = null as string | null,
  status = 200,
  storageIsFull = false,
  isUsable = false,
} = {}) {
  const stored = new Map([[CHUNK_RELOAD_STORAGE_KEY, counter]])
  // Keeps one listener for each event type, which suffices as the script adds one of each; `set`
  // ignores the capture argument.
  const listeners = new Map<string, (event: object) => void>()
  const sessionStorage = {
    getItem: (key: string) => stored.get(key),
    setItem(key: string, value: string) {
      if (storageIsFull) throw new Error('full')
      stored.set(key, value)
    },
  }
  const replace = vi.fn()
  // Serves as the response too, and stays changeable, so a test can bring the server back halfway.
  const server = { status }
  const globals = {
    window: { sessionStorage, addEventListener: listeners.set.bind(listeners) },
    location: { href: 'https://pelora.example/posts?q=a&_yeni=1#top', replace },
    // No status is no answer: the phone counts as online, but nothing comes through.
    fetch: () => (server.status ? Promise.resolve(server) : Promise.reject(new TypeError('Failed to fetch'))),
    document: { documentElement: { hasAttribute: () => isUsable } },
    sessionStorage,
  }
  // `window` is the same object here and in the stubs below, so a reload flagged by one twin is
  // seen by the other.
  runInNewContext(CHUNK_RELOAD_SCRIPT, { ...globals, URL, setTimeout })
  for (const [name, value] of Object.entries(globals)) vi.stubGlobal(name, value)
  return {
    replace,
    server,
    counter: () => stored.get(CHUNK_RELOAD_STORAGE_KEY),
    fire: (type: string, event: object) => listeners.get(type)?.(event),
  }
}

type Page = ReturnType<typeof makePage>
const loseScript = (page: Page) => page.fire('error', { target: { tagName: 'SCRIPT', src: '/assets/a.js' } })
/**
 * Lets pending promises settle without reaching the timer that asks again after 3000 ms.
 */
const answered = () => vi.advanceTimersByTimeAsync(0)

describe.each<[string, (page: Page) => unknown]>([
  ['the inline script', loseScript],
  ['the module', recoverLostCode],
])('%s', (_name, fail) => {
  test('reloads once, whoever else sees the failure', async () => {
    const page = makePage({ counter: '1' })
    fail(page)
    await answered()
    loseScript(page)
    await answered()
    // True because the flag is already set, not because another reload began: the counter went
    // from 1 to 2 and stays there.
    expect(reloadOnceForChunkError()).toBe(true)
    expect(page.replace.mock.calls).toEqual([[expect.stringMatching(/\/posts\?q=a&_yeni=\d{13}#top$/)]])
    expect(page.counter()).toBe('2')
  })

  // In order: the limit of 2 is reached, the count is no number, the reload cannot be counted,
  // nothing answers, and the server answers with an error of 500 or above.
  test.each([{ counter: '2' }, { counter: 'many' }, { storageIsFull: true }, { status: 0 }, { status: 502 }])(
    'leaves the page alone with %j',
    async (state) => {
      const page = makePage(state)
      fail(page)
      await answered()
      expect(page.replace).not.toHaveBeenCalled()
    },
  )
})

test('a page that lost its script with the line starts once that is back', async () => {
  const page = makePage({ status: 0 })
  loseScript(page)
  // Asks at 0, 3, 6 and 9 seconds all fail; the next one, at 12, falls within the 3 seconds added
  // below.
  await vi.advanceTimersByTimeAsync(10_000)
  expect(page.replace).not.toHaveBeenCalled()
  // Any status below 500 proves that the line is back, even for a missing file.
  page.server.status = 404
  await vi.advanceTimersByTimeAsync(3000)
  expect(page.replace).toHaveBeenCalledOnce()
})

test('the inline script answers to files of the build only', async () => {
  const page = makePage()
  const preventDefault = vi.fn()
  page.fire('error', { target: { tagName: 'IMG', src: '/assets/a.png' } })
  page.fire('error', { target: { tagName: 'SCRIPT', src: 'https://other.example/widget.js' } })
  // A preload has a `rel` other than `stylesheet`, so it is passed over although its path fits.
  page.fire('error', { target: { tagName: 'LINK', rel: 'modulepreload', href: '/assets/a.js' } })
  page.fire('unhandledrejection', { reason: null, preventDefault })
  page.fire('unhandledrejection', { reason: new TypeError('Failed to fetch'), preventDefault })
  await answered()
  expect(page.replace).not.toHaveBeenCalled()

  page.fire('unhandledrejection', {
    reason: new TypeError('Importing a module script failed.'),
    preventDefault,
  })
  // Once in all: the two rejections above did not match the pattern and kept their default
  // handling.
  expect(preventDefault).toHaveBeenCalledOnce()
  await answered()
  expect(page.counter()).toBe('1')
})

// Both listeners end in `recover`, which returns before asking the server once the page is marked
// as hydrated.
test('the inline script leaves a page alone that can be used', async () => {
  const page = makePage({ isUsable: true })
  loseScript(page)
  page.fire('unhandledrejection', { reason: new Error('ChunkLoadError'), preventDefault: vi.fn() })
  await answered()
  expect(page.replace).not.toHaveBeenCalled()
})
