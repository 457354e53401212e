/*
 * Tests the time between asking the browser for a step back and its arrival. `history.go` is
 * mocked and moves nothing, so each test ends the step itself with a `popstate` event.
 */
import { createBrowserHistory } from '@tanstack/react-router'
import { expect, test, vi } from 'vitest'
import { keepLayersInHistory } from './layer-history.ts'
import { openLayers } from './use-back-to-close.ts'

test.each([
  ['the browser’s own reload, which that stops, is begun again', [], 1],
  ['a link goes on by itself', [Object.assign(new Event('navigate'), { destination: {} })], 0],
])('while a closed layer leaves the history, %s', async (_case, asked, reloads) => {
  const navigation = new EventTarget()
  // Must come before `keepLayersInHistory`, which adds its `navigate` listener once, at the start.
  vi.stubGlobal('navigation', navigation)
  const go = vi.spyOn(history, 'go').mockReturnValue()
  const reload = vi.spyOn(location, 'reload').mockReturnValue()
  const stop = keepLayersInHistory(createBrowserHistory())

  openLayers.set([() => {}])
  // The entry for an opened layer is pushed in a microtask, which this lets run.
  await Promise.resolve()
  openLayers.set([])
  await expect.poll(() => go).toHaveBeenCalledWith(-1)
  for (const event of asked) navigation.dispatchEvent(event)
  window.dispatchEvent(new Event('beforeunload'))
  expect(reload).not.toHaveBeenCalled()
  window.dispatchEvent(new PopStateEvent('popstate'))
  await new Promise((resolve) => setTimeout(resolve))
  expect(reload).toHaveBeenCalledTimes(reloads)
  stop()
  vi.restoreAllMocks()
})

test('what opens while a closed layer leaves the history can be closed by “back” at once', async () => {
  const go = vi.spyOn(history, 'go').mockReturnValue()
  const stop = keepLayersInHistory(createBrowserHistory())
  openLayers.set([() => {}])
  await Promise.resolve()
  openLayers.set([])
  await expect.poll(() => go).toHaveBeenCalledWith(-1)

  openLayers.set([() => {}])
  // Writes the state that the real step would have reached: the page's entry, with no layers. One
  // layer is open by then, so 1 - 0 = 1 entry is missing and gets pushed.
  history.replaceState({ ...history.state, openLayers: 0 }, '')
  window.dispatchEvent(new PopStateEvent('popstate'))
  await new Promise((resolve) => setTimeout(resolve))
  expect(history.state.openLayers).toBe(1)
  stop()
  vi.restoreAllMocks()
})
