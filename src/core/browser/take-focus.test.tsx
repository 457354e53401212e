/*
 * Clicks a field and a button in different orders while `noteWriting` listens, then checks whether
 * `takeFocus` moves the focus to the result or leaves it with the field clicked last.
 */
import { expect, onTestFinished, test } from 'vitest'
import { render } from '#core/testing/render.tsx'
import { noteWriting, takeFocus } from './take-focus.ts'

test.each([
  ['after a press', ['Gönder'], 'Sonuç'],
  ['when the last press was a button', ['Not', 'Gönder'], 'Sonuç'],
  ['not from the field to which somebody has turned since', ['Gönder', 'Not'], 'Not'],
])('what appears takes the focus %s', async (_case, pressed, focused) => {
  onTestFinished(noteWriting())
  const page = await render(
    <>
      <input aria-label="Not" />
      <button aria-label="Gönder" />
      <p tabIndex={-1} aria-label="Sonuç" />
    </>,
  )
  const find = (name: string) => page.querySelector<HTMLElement>(`[aria-label=${name}]`)!
  for (const name of pressed) {
    // `click()` alone moves no focus, and a field counts as being written in only while it has it.
    find(name).focus()
    find(name).click()
  }
  takeFocus(find('Sonuç'))
  expect(document.activeElement?.getAttribute('aria-label')).toBe(focused)
})
