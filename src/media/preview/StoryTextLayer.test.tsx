/*
 * Checks the Story text by firing events at its plate and reading the positions given to `onMove`.
 * Sizes are defined by hand, in a layer of 200 by 400 at (100, 100), so that the expected
 * fractions can be worked out.
 */
import { expect, test, vi } from 'vitest'
import { fire, render } from '#core/testing/render.tsx'
import { StoryTextLayer } from './StoryTextLayer.tsx'

test('the plate follows pointer and keys, and stays whole inside the safe band', async () => {
  const onMove = vi.fn()
  const page = await render(
    <StoryTextLayer
      value={{ text: 'Taze', x: 0.5, y: 0.95, tone: 'dark' }}
      color="#ffffff"
      onMove={onMove}
    />,
  )
  const plate = page.querySelector('button')!
  Object.defineProperty(plate, 'offsetHeight', { value: 40 })
  Object.defineProperties(plate.parentElement, {
    clientHeight: { value: 400 },
    getBoundingClientRect: { value: () => new DOMRect(100, 100, 200, 400) },
  })
  const pointer = (type: string, clientX: number, clientY: number) =>
    fire(plate, new PointerEvent(`pointer${type}`, { bubbles: true, pointerId: 1, clientX, clientY }))

  // Without a press first, this move must not be reported.
  await pointer('move', 150, 150)
  await pointer('down', 150, 150)
  await pointer('move', 220, 0)
  await fire(plate, new KeyboardEvent('keydown', { key: 'ArrowLeft', bubbles: true }))

  // The pointer is at (220 - 100) / 200 = 0.6 across and above the layer. The plate takes 40 / 400
  // = 0.1 of the height, so centres of 0.19 and 0.75 put its edges at 0.14 and 0.8. The key starts
  // from the unchanged `value`: 0.5 - 0.03 = 0.47.
  expect(onMove.mock.calls.flat()).toEqual([
    { x: 0.6, y: expect.closeTo(0.19) },
    { x: 0.47, y: expect.closeTo(0.75) },
  ])
  expect(plate.style.color, 'never white on the white plate').toBe('#141414')
})

test('a text of only a hashtag shows nothing', async () => {
  const page = await render(<StoryTextLayer value={{ text: '#börek', x: 0.5, y: 0.3 }} onMove={() => {}} />)
  expect(page.innerHTML).toBe('')
})
