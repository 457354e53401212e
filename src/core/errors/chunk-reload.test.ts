import { runInNewContext } from 'node:vm'
import { afterEach, describe, expect, test, vi } from 'vitest'
import { CHUNK_RELOAD_SCRIPT } from './chunk-reload-script.ts'
import { CHUNK_RELOAD_STORAGE_KEY, reloadOnceForChunkError } from './chunk-reload.ts'

afterEach(() => void vi.unstubAllGlobals())

function makePage({
  counter = null as string | null,
  onLine = true,
  storageIsFull = false,
  isUsable = false,
} = {}) {
  const stored = new Map([[CHUNK_RELOAD_STORAGE_KEY, counter]])
  const listeners = new Map<string, (event: object) => void>()
  const sessionStorage = {
    getItem: (key: string) => stored.get(key),
    setItem(key: string, value: string) {
      if (storageIsFull) throw new Error('full')
      stored.set(key, value)
    },
  }
  const replace = vi.fn()
  const globals = {
    window: { sessionStorage, addEventListener: listeners.set.bind(listeners) },
    location: { href: 'https://pelora.example/posts?q=a&_yeni=1#top', replace },
    navigator: { onLine },
    document: { documentElement: { hasAttribute: () => isUsable } },
    sessionStorage,
  }
  runInNewContext(CHUNK_RELOAD_SCRIPT, { ...globals, URL })
  for (const [name, value] of Object.entries(globals)) vi.stubGlobal(name, value)
  return {
    replace,
    counter: () => stored.get(CHUNK_RELOAD_STORAGE_KEY),
    fire: (type: string, event: object) => listeners.get(type)?.(event),
  }
}

type Page = ReturnType<typeof makePage>
const loseScript = (page: Page) => page.fire('error', { target: { tagName: 'SCRIPT', src: '/assets/a.js' } })

describe.each<[string, (page: Page) => unknown]>([
  ['the inline script', loseScript],
  ['the module', reloadOnceForChunkError],
])('%s', (_name, fail) => {
  test('reloads once, whoever else sees the failure', () => {
    const page = makePage({ counter: '1' })
    fail(page)
    loseScript(page)
    expect(reloadOnceForChunkError()).toBe(true)
    expect(page.replace.mock.calls).toEqual([[expect.stringMatching(/\/posts\?q=a&_yeni=\d{13}#top$/)]])
    expect(page.counter()).toBe('2')
  })

  test.each([{ counter: '2' }, { counter: 'many' }, { storageIsFull: true }, { onLine: false }])(
    'leaves the page alone with %j',
    (state) => {
      const page = makePage(state)
      fail(page)
      expect(page.replace).not.toHaveBeenCalled()
    },
  )
})

test('the inline script answers to files of the build only', () => {
  const page = makePage()
  const preventDefault = vi.fn()
  page.fire('error', { target: { tagName: 'IMG', src: '/assets/a.png' } })
  page.fire('error', { target: { tagName: 'SCRIPT', src: 'https://other.example/widget.js' } })
  page.fire('unhandledrejection', { reason: null, preventDefault })
  page.fire('unhandledrejection', { reason: new TypeError('Failed to fetch'), preventDefault })
  expect(page.replace).not.toHaveBeenCalled()

  page.fire('unhandledrejection', {
    reason: new TypeError('Importing a module script failed.'),
    preventDefault,
  })
  expect(preventDefault).toHaveBeenCalledOnce()
  expect(page.counter()).toBe('1')
})

test('the inline script leaves a page alone that can be used', () => {
  const page = makePage({ isUsable: true })
  loseScript(page)
  page.fire('unhandledrejection', { reason: new Error('ChunkLoadError'), preventDefault: vi.fn() })
  expect(page.replace).not.toHaveBeenCalled()
})
