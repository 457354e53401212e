/*
 * Takes `lazyPart` through loads that fail at first, judged by what is seen and pressed. Each test
 * makes its own part, and so its own store, so neither fetched code nor a failure carries over to
 * the next.
 */
import { expect, test, vi } from 'vitest'
import { press, renderWithData, see } from '#core/testing/render.tsx'
import { lazyPart } from './lazy-part.tsx'

test('what can be shown without the code stays when that does not come, and another try completes it', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  const load = vi.fn(async () => () => <p>All posts</p>).mockRejectedValueOnce(new Error('no line'))
  const LongList = lazyPart(load)
  const page = await renderWithData(<LongList beginning={<p>First posts</p>} />)
  await see('Yeniden dene')
  expect(page.textContent).toContain('First posts')
  await press('Yeniden dene')
  await see('All posts')
  expect(page.textContent).not.toContain('First posts')
})

test('a load that ended because the page was left is made up for once it is back', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  const load = vi.fn(async () => () => <p>All posts</p>).mockRejectedValueOnce(new Error('left'))
  const LongList = lazyPart(load)
  // `null` is not `undefined`, so the part counts as awaited and offers another try.
  await renderWithData(<LongList fallback={null} />)
  await see('Yeniden dene')
  // Nothing is pressed here: the failed `fetchCode` left a one-time `pageshow` listener, which
  // calls the load a second time.
  window.dispatchEvent(Object.assign(new Event('pageshow'), { persisted: true }))
  await see('All posts')
})

test('code that does not come at another try either comes with the page anew, once there is a line', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  const reload = vi.spyOn(location, 'reload').mockReturnValue()
  const ask = vi.fn(async () => new Response()).mockRejectedValueOnce(new TypeError('no line'))
  vi.stubGlobal('fetch', ask)
  const LongList = lazyPart(() => Promise.reject(new Error('remembered')))
  await renderWithData(<LongList fallback={null} />)
  await see('Yeniden dene')
  await press('Yeniden dene')
  await expect.poll(() => ask).toHaveBeenCalled()
  // The load failed again and led on to `reloadPage`, but its first `fetch` rejects, so the page
  // must stay.
  expect(reload).not.toHaveBeenCalled()

  await press('Yeniden dene')
  await expect.poll(() => reload).toHaveBeenCalledOnce()
})
