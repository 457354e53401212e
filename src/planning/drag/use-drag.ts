import { type PointerEvent, useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { createPageStore } from '#core/browser/page-store.ts'
import type { Point } from '#media/geometry.ts'
import { followPress } from './follow-press.ts'

/** Apart from the screen's state, so that a move of the pointer draws nothing anew. */
export const pointerStore = createPageStore<Point>({ x: 0, y: 0 })

/** Some browsers let a script hold a finger back from scrolling only where it listened before the finger came down. */
function listenEarly(area: HTMLElement | null): () => void {
  const listener = () => {}
  area?.addEventListener('touchmove', listener, { passive: false })
  return () => area?.removeEventListener('touchmove', listener)
}

/**
 * Moves items onto elements that have a `data-drop`. `area` is the ref of what holds them all, `grab` the
 * `onPointerDown` of each, and `InTheHand` shows the one that is `held`.
 */
export function useDrag<Item>(onDrop: (item: Item, target: string) => void) {
  const [held, setHeld] = useState<Item>()
  const [over, setOver] = useState<string>()
  const callOff = useRef<() => void>(undefined)
  // A drop meets the screen as it is by then.
  const drop = useRef(onDrop)
  useLayoutEffect(() => {
    drop.current = onDrop
  })
  useEffect(() => () => callOff.current?.(), [])

  const grab = useCallback(({ nativeEvent: press }: PointerEvent, item: Item) => {
    if (press.button !== 0 || !press.isPrimary) return
    callOff.current?.()
    callOff.current = followPress(press, {
      onLift: () => setHeld(item),
      onMove(point, target) {
        pointerStore.set(point)
        setOver(target)
      },
      onEnd(target) {
        setHeld(undefined)
        setOver(undefined)
        if (target) drop.current(item, target)
      },
    })
  }, [])

  return { held, over, grab, area: listenEarly }
}
