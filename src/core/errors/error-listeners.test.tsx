/*
 * Sends made-up errors and rejections through the window's listeners and checks what gets
 * reported. The clock is faked before the listeners are installed, so that their timer runs on it.
 * `fetch` is replaced by a stub that collects each body in `reports`, which the tests then
 * compare.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { CHUNK_RELOAD_STORAGE_KEY, reloadOnceForChunkError } from './chunk-reload.ts'
import { installErrorListeners } from './error-listeners.ts'
import type { ClientErrorReport } from './error-report.ts'

let reports: ClientErrorReport[]

beforeEach(() => {
  reports = []
  vi.useFakeTimers()
  vi.stubGlobal('fetch', (_address: string, { body }: { body: string }) => {
    reports.push(JSON.parse(body))
    // Every report fails to be sent, so the tests also run through the path that swallows the
    // failure.
    return Promise.reject(new TypeError('Failed to fetch'))
  })
  // Vitest calls the returned function after the test, which takes the listeners off the shared
  // window.
  return installErrorListeners()
})

afterEach(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

/**
 * The event has to be cancelable, or `defaultPrevented` would stay false whatever the listener
 * does.
 */
function reject(reason: unknown) {
  const event = Object.assign(new Event('unhandledrejection', { cancelable: true }), { reason })
  window.dispatchEvent(event)
  return event
}

// Only `/` and three or more digits become `/:id`, so `/12` stays and `/4711x` turns into `/:idx`.
// The click on the paragraph finds no control and leaves the button's label in place.
test('a report names page and control, without ids and addresses', () => {
  history.replaceState(null, '', '/posts/0b9f2c1e-7a44-4c55-9d10-3f2a6b8c9d00/12/4711x?token=secret')
  document.body.innerHTML = '<button><b>Çıkar:\n  ayşe@taşfırın.com.tr</b></button><p>text</p>'
  document.querySelector('b')?.click()
  document.querySelector('p')?.click()
  reject(`ali@example.com ${'x'.repeat(700)}`)

  expect(reports).toEqual([
    {
      message: '[e-posta] '.padEnd(500, 'x'),
      stack: '',
      platform: 'web',
      release: 'web',
      context: 'sayfa=/posts/:id/12/:idx · işlem=Çıkar: [e-posta]',
    },
  ])
})

test.each([
  ['Linux; Android 13 Chrome/120 Safari/537 PeloraAndroid/1.4.2', 'apk', '1.4.2'],
  ['iPhone; CPU iPhone OS 17 Version/17 Safari/604', 'ios-safari', 'web'],
  ['iPhone; CPU iPhone OS 17 CriOS/120 Safari/604', 'web', 'web'],
])('%s reports as %s', (agent, platform, release) => {
  vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue(agent)
  window.dispatchEvent(new ErrorEvent('error', { error: new Error('boom') }))
  // The event carries no message of its own, hence the general one; "boom" survives in the stack.
  expect(reports).toMatchObject([
    { platform, release, message: 'İstemci hatası', stack: expect.stringContaining('boom') },
  ])
})

// "Unauthorized" counts as noise only when nothing follows it, and "Load failed" only as words of
// their own, which "Upload failed" does not contain.
test('noise is not reported, what only resembles it is', () => {
  const noise = [
    new TypeError('Failed to fetch'),
    new TypeError('NetworkError when attempting to fetch resource.'),
    new Error('Unauthorized'),
    new Error('Minified React error #418; visit'),
    'Script error.',
    'ResizeObserver loop limit exceeded',
    new Error('Transition was aborted because of invalid state'),
  ]
  for (const reason of [...noise, new Error('Unauthorized to post'), new Error('Upload failed'), null])
    reject(reason)
  expect(reports.map(({ message }) => message)).toEqual([
    'Unauthorized to post',
    'Upload failed',
    'Yakalanmamış işlem hatası',
  ])
})

// One frame from our own origin is enough for a report.
test('a rejection is not reported when only another firm’s script stands in its stack', () => {
  const thrownIn = (message: string, ...origins: string[]) =>
    Object.assign(new Error(message), { stack: origins.map((origin) => `at ${origin}/a.js:1:2`).join('\n') })
  reject(thrownIn('Theirs', 'https://ads.example.com'))
  reject(thrownIn('Called by us', 'https://ads.example.com', location.origin))
  expect(reports.map(({ message }) => message)).toEqual(['Called by us'])
})

test('a healthy start clears counter and marker, and keeps the rest of the address', () => {
  sessionStorage.setItem(CHUNK_RELOAD_STORAGE_KEY, '2')
  history.replaceState({ key: 'a' }, '', '/posts?q=1&_yeni=5#top')
  vi.advanceTimersByTime(4000)
  expect(sessionStorage.getItem(CHUNK_RELOAD_STORAGE_KEY)).toBeNull()
  expect([location.search, location.hash, history.state]).toEqual(['?q=1', '#top', { key: 'a' }])
})

test('a download that nobody waits for is neither reported nor a reason to reload', () => {
  const replace = vi.spyOn(location, 'replace').mockImplementation(() => {})
  const event = reject(new TypeError('Failed to fetch dynamically imported module: /assets/a.js'))
  expect(event.defaultPrevented).toBe(true)
  expect(replace).not.toHaveBeenCalled()
  expect(reports).toEqual([])
})

// The timer hands over the path that was open at installation. Clearing the counter therefore does
// not earn that path another reload, while a different path gets one.
test('a screen that fails after the healthy start gets no third reload, but the next screen its first', () => {
  vi.spyOn(location, 'replace').mockImplementation(() => {})
  sessionStorage.setItem(CHUNK_RELOAD_STORAGE_KEY, '2')
  vi.advanceTimersByTime(4000)
  expect(reloadOnceForChunkError()).toBe(false)
  history.replaceState(null, '', '/another-screen')
  expect(reloadOnceForChunkError()).toBe(true)
})
