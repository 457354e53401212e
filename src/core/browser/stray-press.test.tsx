/*
 * Drives the capture listeners of `stopStrayPresses` with hand-made events on a fake clock, and
 * reads from `pressed` which clicks still reached a button. `bring` sets what lies under the
 * finger, `press` sends a pointerdown and a click there, and `pass` lets frames and waits go by.
 * The hooks install the listeners anew for each test, as the module keeps the last press between
 * calls.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { stopStrayPresses } from './stray-press.ts'

let pressed: string[]
let shown: Element

/** A new button under the finger, in the place of whatever stood there. */
function bring(name: string): Element {
  const button = document.createElement('button')
  button.addEventListener('click', () => pressed.push(name))
  document.body.replaceChildren(button)
  return (shown = button)
}

/**
 * With `detail` 0 no pointerdown goes out, as when a key or a screen reader clicks.
 */
function press({ x = 100, detail = 1 } = {}): void {
  const at = { bubbles: true, cancelable: true, clientX: x, clientY: 100, detail }
  if (detail) shown.dispatchEvent(new MouseEvent('pointerdown', at))
  shown.dispatchEvent(new MouseEvent('click', at))
}

/**
 * The async form also lets the mutation observer run, which asks for the frame that the clock then
 * reaches.
 */
const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms)

beforeEach(() => {
  vi.useFakeTimers()
  // Answers with `shown` for any point, so no layout is needed.
  document.elementFromPoint = () => shown
  pressed = []
  const stop = stopStrayPresses()
  onTestFinished(() => {
    stop()
    vi.useRealTimers()
  })
})

test('what has just come takes no press until it has stood there for half a second without one', async () => {
  bring('approve')
  press()
  // The answer takes its time.
  await pass(2000)
  // The wait counts from this change, not from the press 2000 ms ago. Each press that is stopped
  // starts it again: the one at 400 is too early, the one at 800 comes 400 after that, and only
  // the one at 1400 has 600 behind it.
  bring('publish')
  await pass(400)
  press()
  await pass(400)
  press()
  expect(pressed).toEqual(['approve'])
  await pass(600)
  press()
  expect(pressed).toEqual(['approve', 'publish'])
})

test('the half second begins with the frame that shows what has come', async () => {
  // The frame comes at 300, so the press at 700 has waited only 400 and is stopped, though the
  // button was put there 700 ago.
  const drawLate = (draw: FrameRequestCallback) => Number(setTimeout(draw, 300))
  vi.stubGlobal('requestAnimationFrame', drawLate)
  onTestFinished(() => void vi.unstubAllGlobals())
  bring('cut')
  press()
  bring('cut the next')
  await pass(700)
  press()
  expect(pressed).toEqual(['cut'])
  await pass(600)
  press()
  expect(pressed).toEqual(['cut', 'cut the next'])
})

test('a change elsewhere makes nothing new, and a page that scrolls by itself does', async () => {
  bring('approve')
  press()
  bring('publish')
  await pass(400)
  // This wakes the observer too, but the same button lies there, so its wait goes on from when it
  // came.
  document.body.title = 'The clock goes on'
  await pass(200)
  press()
  expect(pressed).toEqual(['approve', 'publish'])

  shown = document.body.appendChild(document.createElement('button'))
  shown.addEventListener('click', () => pressed.push('below'))
  window.dispatchEvent(new Event('scroll'))
  await pass(400)
  press()
  expect(pressed).toEqual(['approve', 'publish'])
})

test('what was pressed takes the next presses at once, also when it was away in between', async () => {
  const next = bring('next')
  for (let count = 0; count < 10; count++) {
    press()
    await pass(60)
  }
  bring('message')
  await pass(60)
  // The press is compared with the button last pressed, so the 60 ms do not matter.
  document.body.replaceChildren((shown = next))
  press()
  expect(pressed).toEqual(Array(11).fill('next'))
})

test('a button that stays is new once it says something else, and not when only its count goes on', async () => {
  const button = bring('press')
  button.textContent = 'Stop'
  press()
  button.textContent = 'Start'
  await pass(400)
  press()
  expect(pressed).toHaveLength(1)

  button.textContent = 'Next (1)'
  await pass(600)
  press()
  button.textContent = 'Next (2)'
  // Digits are dropped before the words are compared, so "Next (1)" and "Next (2)" are the same.
  await pass(60)
  press()
  expect(pressed).toHaveLength(3)
})

test('a button is the same once a translator has other words for it', async () => {
  const button = bring('next')
  button.textContent = 'Sonraki'
  press()
  vi.stubGlobal('__originalText', () => 'Sonraki')
  onTestFinished(() => void vi.unstubAllGlobals())
  button.textContent = 'Next'
  await pass(60)
  press()
  expect(pressed).toHaveLength(2)
})

test('an impatient press on a button that is still working costs none of the next ones', async () => {
  const button = bring('idea')
  button.textContent = 'Another idea'
  press()
  button.setAttribute('aria-busy', 'true')
  button.textContent = 'Thinking…'
  await pass(700)
  // This click still reaches the button, hence three in the end, but it is not remembered.
  // Otherwise "Another idea" would count as new after it.
  press()
  button.removeAttribute('aria-busy')
  button.textContent = 'Another idea'
  await pass(60)
  press()
  expect(pressed).toHaveLength(3)
})

test('the second half of a double click does not close what the first has opened', async () => {
  bring('menu').setAttribute('aria-expanded', 'false')
  press()
  await pass(300)
  // `aria-expanded` makes the button an opener, whose second press within 500 ms is stopped
  // although it is the same button.
  press()
  expect(pressed).toEqual(['menu'])
  await pass(600)
  press()
  expect(pressed).toEqual(['menu', 'menu'])
})

test.each([
  ['button', false, true],
  ['button', true, false],
  // A search that has just come has the focus, and takes its first result by itself.
  ['input', true, false],
  ['textarea', true, true],
])('Enter in a %s, held: %s, does something: %s', (name, repeat, does) => {
  const element = document.body.appendChild(document.createElement(name))
  const listen = vi.fn()
  element.addEventListener('keydown', listen)
  const key = new KeyboardEvent('keydown', { key: 'Enter', repeat, bubbles: true, cancelable: true })
  // `dispatchEvent` returns false once the default is prevented, and the listener hears nothing
  // once the event is stopped at the window.
  expect([element.dispatchEvent(key), listen.mock.calls.length > 0]).toEqual([does, does])
})

test.each<[string, () => void, Parameters<typeof press>[0]?]>([
  ['a press elsewhere', () => {}, { x: 140 }],
  ['a key or a screen reader', () => {}, { detail: 0 }],
  ['somebody who has scrolled', () => window.dispatchEvent(new Event('wheel'))],
  ['somebody whose finger has scrolled', () => window.dispatchEvent(new Event('pointercancel'))],
])('%s reaches what has just come', (_, move, way) => {
  bring('open')
  press()
  bring('choose')
  move()
  press(way)
  expect(pressed).toEqual(['open', 'choose'])
})

test('a double click marks a word of a text, but none of what a button has brought', () => {
  const marks = (target: Element, detail = 2) =>
    target.dispatchEvent(new MouseEvent('mousedown', { bubbles: true, cancelable: true, detail }))
  bring('plan')
  press()
  const [text, field] = [document.createElement('p'), document.createElement('input')]
  document.body.replaceChildren(text, field)
  expect([marks(text, 1), marks(text), marks(field)]).toEqual([true, false, true])
  shown = text
  // A press on the text makes that the last thing pressed, so a double click may mark words again.
  press({ x: 200 })
  expect(marks(text)).toBe(true)
})
