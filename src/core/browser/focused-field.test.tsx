import { expect, onTestFinished, test, vi } from 'vitest'
import { installFocusedFieldScroll } from './focused-field.ts'

test.each([
  [['name'], ['name']],
  [['name', 'caption'], ['caption']],
  [['name', 'agree'], []],
])('focus on %j in quick succession scrolls to %j', (focused, expected) => {
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  onTestFinished(installFocusedFieldScroll())
  document.body.innerHTML =
    '<input id="name"><textarea id="caption"></textarea><input id="agree" type="checkbox">'
  const scrolled: string[] = []

  for (const id of focused) {
    const field = document.getElementById(id)!
    field.scrollIntoView = () => scrolled.push(id)
    field.focus()
  }
  vi.runAllTimers()
  expect(scrolled).toEqual(expected)
})
