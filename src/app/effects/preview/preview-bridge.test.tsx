/*
 * Drives the bridge with synthetic messages and records what it sends back. The spies on
 * history.go and postMessage keep the page in place and stop replies from being delivered.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { installPreviewHostBridge } from './preview-bridge.ts'

const EDITOR = 'http://localhost:5173'

test('the editor moves the page about, but not out of its frame, and nobody else does', () => {
  // The referrer shares the editor's origin, so the current history entry can be marked as the
  // root.
  vi.spyOn(document, 'referrer', 'get').mockReturnValue(`${EDITOR}/shop`)
  const go = vi.spyOn(history, 'go').mockReturnValue()
  const told = vi.spyOn(window.parent, 'postMessage').mockReturnValue()
  // Looks up pushState when called, so it goes through the bridge's wrapper, which marks the entry
  // as not the root and reports the address at once.
  const navigate = vi.fn((path: string) => history.pushState({}, '', path))
  onTestFinished(installPreviewHostBridge(EDITOR, { navigate, routePaths: ['/', '/posts'] }))
  const say = (message: object, origin = EDITOR) =>
    window.dispatchEvent(
      new MessageEvent('message', {
        source: window.parent,
        origin,
        data: { channel: 'duda-preview-bridge', version: 1, ...message },
      }),
    )
  expect(told.mock.calls.map(([{ type }]) => type)).toEqual(['location', 'routes', 'ready'])

  say({ type: 'history', delta: -1 })
  expect(go, 'the step before the first page leaves the editor').not.toHaveBeenCalled()

  say({ type: 'navigate', path: '/posts' }, 'https://stranger.example')
  // URL parsers read a backslash as a slash and drop tabs, so these forms could lead to another
  // host.
  for (const path of ['//evil.example', '/\\evil.example', '/\t/evil.example'])
    say({ type: 'navigate', path })
  say({ type: 'navigate', path: '/calendar', version: 2 })
  expect(navigate).not.toHaveBeenCalled()

  say({ type: 'navigate', path: '/posts' })
  expect(told.mock.lastCall).toEqual([expect.objectContaining({ type: 'location', path: '/posts' }), EDITOR])
  say({ type: 'history', delta: -1 })
  expect(go).toHaveBeenCalledExactlyOnceWith(-1)
})
