/*
 * Runs the picker with real state around it, from the suggestion through a press and an arrow key
 * back to the suggestion.
 */
import { useState } from 'react'
import { expect, test } from 'vitest'
import { fire, press, render } from '#core/testing/render.tsx'
import { InstagramFormatPicker, type FormatChoice } from './InstagramFormatPicker.tsx'

function Picker() {
  const [value, setValue] = useState<FormatChoice>('auto')
  // Its middle is 0.6 + 0.3 / 2 = 0.75 across and 0.1 + 0.2 / 2 = 0.2 down, hence the 75% 20%
  // expected below.
  const focus = { x: 0.6, y: 0.1, w: 0.3, h: 0.2 }
  return (
    <InstagramFormatPicker
      value={value}
      onChange={setValue}
      autoPick="landscape"
      photo="/a.jpg"
      focus={focus}
      lang="en"
    />
  )
}

test('the suggestion holds until a format is chosen, and can be had back', async () => {
  const page = await render(<Picker />)
  const chosen = () => page.querySelector('[aria-checked=true]')
  expect(page.querySelector('img')?.style.objectPosition).toBe('75% 20%')

  // Pressing the suggested format itself also ends auto: the same radio stays checked, but its
  // suffix goes.
  await press('Landscape post1.91:1 · auto')
  expect(chosen()?.textContent).toBe('Landscape post1.91:1')
  expect(page.textContent).not.toContain('Shared as an Instagram Story')

  // The arrow must move the focus and the choice together, here on to story.
  await fire(chosen(), new KeyboardEvent('keydown', { key: 'ArrowRight', bubbles: true }))
  expect(document.activeElement).toBe(chosen())
  expect(page.textContent).toContain('Shared as an Instagram Story')

  await press('Pick for me')
  expect(chosen()?.textContent).toBe('Landscape post1.91:1 · auto')
  expect(page.textContent).toContain('Picked from your photo')
})
