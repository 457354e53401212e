import { type PointerEvent, useRef, useState } from 'react'

const CLOSING_DISTANCE = 72

/** Lets a sheet be pushed off to the right by its handle. */
export function useSwipeAway(onClose: () => void) {
  const start = useRef<number>(undefined)
  const [offset, setOffset] = useState(0)

  function letGo() {
    start.current = undefined
    setOffset(0)
  }

  const handle = {
    onPointerDown(event: PointerEvent) {
      // A captured pointer would take the click away from the handle's buttons.
      if (event.target instanceof Element && event.target.closest('button')) return
      start.current = event.clientX
      event.currentTarget.setPointerCapture(event.pointerId)
    },
    onPointerMove(event: PointerEvent) {
      if (start.current === undefined || event.buttons !== 1) return
      setOffset(Math.max(0, event.clientX - start.current))
    },
    onPointerUp(event: PointerEvent) {
      if (offset > 0 && event.clientX - (start.current ?? Infinity) > CLOSING_DISTANCE) onClose()
      letGo()
    },
    onPointerCancel: letGo,
  }

  return { offset, handle }
}
