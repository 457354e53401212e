/*
 * Plays sequences of pointer, menu and click events on a button that uses `useLongPress`, and
 * checks how often the callback ran and whether the last click was let through.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { button, render } from '#core/testing/render.tsx'
import { LONG_PRESS_MS, useLongPress } from './use-long-press.ts'

function Card({ onLongPress }: { onLongPress: () => void }) {
  return (
    <button type="button" {...useLongPress(onLongPress)}>
      Card
    </button>
  )
}

afterEach(() => vi.useRealTimers())

// Columns: the name, the events in order, the expected calls, and whether the final click keeps
// its default action.
test.each([
  ['a tap', 'pointerdown pointerup wait click', 0, true],
  ['scrolling, then a tap', 'pointerdown pointercancel wait pointerdown pointerup click', 0, true],
  ['a long press', 'pointerdown wait pointerup click', 1, false],
  ["the timer, then the phone's menu", 'pointerdown wait contextmenu pointerup click', 1, false],
  ["the phone's menu, then the timer", 'pointerdown contextmenu wait pointerup click', 1, false],
  ['a long press without a click, then a tap', 'pointerdown wait pointerdown pointerup click', 1, true],
  ['the menu key twice, then a click', 'contextmenu contextmenu click', 2, true],
])('%s', async (_name, events, asked, opens) => {
  const onLongPress = vi.fn<() => void>()
  await render(<Card onLongPress={onLongPress} />)
  // Only now, so that the awaited render runs on real timers.
  vi.useFakeTimers()
  // `dispatchEvent` returns false once a handler has prevented the default. `detail: 1` marks a
  // click as coming from a pointer, since the hook lets clicks with 0 through, and a `MouseEvent`
  // has button 0 unless told otherwise, so `pointerdown` starts the timer.
  const outcomes = events.split(' ').map((type) => {
    if (type === 'wait') return vi.advanceTimersByTime(LONG_PRESS_MS)
    return button('Card').dispatchEvent(new MouseEvent(type, { bubbles: true, cancelable: true, detail: 1 }))
  })
  expect([onLongPress.mock.calls.length, outcomes.at(-1)]).toEqual([asked, opens])
})
