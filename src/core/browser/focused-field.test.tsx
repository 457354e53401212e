/*
 * Focuses fields one after another and records which are scrolled when the delay is over.
 * Rectangles and the topmost element are faked to decide what counts as in sight.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { installFocusedFieldScroll } from './focused-field.ts'

// Each focus cancels the wait of the one before: the caption replaces the name, and the checkbox
// cancels it without starting its own.
test.each([
  [['name'], ['name']],
  [['name', 'caption'], ['caption']],
  [['name', 'agree'], []],
  [['seen'], []],
  [['behind-keyboard'], ['behind-keyboard']],
])('focus on %j in quick succession scrolls to %j', (focused, expected) => {
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  onTestFinished(installFocusedFieldScroll())
  document.body.innerHTML =
    '<input id="name"><textarea id="caption"></textarea><input id="agree" type="checkbox">' +
    '<input id="seen"><input id="behind-keyboard">'
  // The last two are covered by nothing in the page.
  document.elementFromPoint = () => document.querySelector('#seen:focus, #behind-keyboard:focus')
  const scrolled: string[] = []

  for (const id of focused) {
    const field = document.getElementById(id)!
    field.scrollIntoView = () => scrolled.push(id)
    // At innerHeight the field ends 44 pixels below the view and is scrolled, though
    // elementFromPoint finds it.
    field.getBoundingClientRect = () => new DOMRect(0, id === 'behind-keyboard' ? innerHeight : 100, 200, 44)
    field.focus()
  }
  vi.runAllTimers()
  expect(scrolled).toEqual(expected)
})
