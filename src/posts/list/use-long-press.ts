import { useEffect, useRef, type MouseEvent, type PointerEvent } from 'react'

export const LONG_PRESS_MS = 550

/**
 * Handlers for an element that is also clicked. A finger that rests brings both the timer and, on most phones,
 * a request for the context menu: whichever comes first counts, once.
 */
export function useLongPress(onLongPress: () => void) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  const press = useRef<'none' | 'down' | 'long'>('none')
  useEffect(() => () => clearTimeout(timer.current), [])

  function fire() {
    clearTimeout(timer.current)
    if (press.current === 'long') return
    if (press.current === 'down') press.current = 'long'
    onLongPress()
  }

  function stop() {
    clearTimeout(timer.current)
    if (press.current === 'down') press.current = 'none'
  }

  return {
    onPointerDown({ button }: PointerEvent) {
      clearTimeout(timer.current)
      press.current = button === 0 ? 'down' : 'none'
      if (button === 0) timer.current = setTimeout(fire, LONG_PRESS_MS)
    },
    onPointerUp: stop,
    onPointerLeave: stop,
    onPointerCancel: stop,
    onContextMenu(event: MouseEvent) {
      event.preventDefault()
      fire()
    },
    onClick(event: MouseEvent) {
      // Not every long press ends in a click, and the next one may come from a key.
      if (press.current === 'long' && event.detail > 0) event.preventDefault()
      press.current = 'none'
    },
  }
}
