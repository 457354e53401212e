/*
 * Runs work that is cut off, incomplete or plainly broken through the retry helper, sending the
 * page events by hand. Apart from the unreadable one, work misbehaves on its first call only, so
 * the result tells whether a second call was made.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { anewAfterReturn } from './anew-after-return.ts'

afterEach(() => vi.unstubAllGlobals())

const leave = () => window.dispatchEvent(new Event('pagehide'))
const comeBack = () => window.dispatchEvent(new Event('pageshow'))

test.each([
  { name: 'has failed', cutOff: () => Promise.reject(new TypeError('Load failed')) },
  { name: 'lacks a part', cutOff: () => Promise.resolve('without logo') },
])('what $name because the page was left is done anew once it is back', async ({ cutOff }) => {
  // Leaving happens inside the call because the helper listens for pagehide only while an attempt
  // and its check are under way.
  const work = vi.fn(async () => 'whole').mockImplementationOnce(() => (leave(), cutOff()))
  const done = anewAfterReturn(work)
  // One timer turn lets the first attempt settle without waiting for a result that cannot come
  // before pageshow.
  await Promise.race([done, new Promise((resolve) => setTimeout(resolve))])
  expect(work).toHaveBeenCalledOnce()
  comeBack()
  expect(await done).toBe('whole')
})

test('any other failure is told at once', async () => {
  const work = vi.fn(() => Promise.reject(new Error('unreadable')))
  await expect(anewAfterReturn(work)).rejects.toThrow('unreadable')
  expect(work).toHaveBeenCalledOnce()
})

test('what Safari has ended is done anew once the page loads again, without having gone', async () => {
  const work = vi.fn(async () => 'whole').mockRejectedValueOnce(new TypeError('Load failed'))
  // The first probe fails and the second succeeds, so one pause of 250 ms counts as a stop
  // although no pagehide came.
  vi.stubGlobal(
    'fetch',
    vi.fn(async () => new Response()).mockRejectedValueOnce(new TypeError('Load failed')),
  )
  expect(await anewAfterReturn(work)).toBe('whole')
})
