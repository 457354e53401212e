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
