/*
 * Draws its children as a card that hangs at the pointer. The position goes from `pointerStore`
 * straight into the element's style, so a move needs no render. The portal puts the card under
 * `body`, and `pointer-events-none` keeps it out of `elementFromPoint`, so that what lies beneath
 * can still be found as a target.
 */
import type { ReactNode } from 'react'
import { createPortal } from 'react-dom'
import { cx } from '#core/ui/cx.ts'
import { pointerStore } from './use-drag.ts'

const ABOVE_PX = 12

/** It stays inside the window, and above the pointer, so that it hides no target and no finger hides it. */
function followPointer(element: HTMLElement | null): (() => void) | undefined {
  if (!element) return undefined
  const { offsetWidth: width, offsetHeight: height } = element
  const farthestLeft = document.documentElement.clientWidth - width
  const place = () => {
    const { x, y } = pointerStore.get()
    // In a window 1000 wide, a card of 200 by 80 with the pointer at (950, 300) goes to x 800
    // instead of 850, and to y 208.
    element.style.translate = `${Math.max(0, Math.min(farthestLeft, x - width / 2))}px ${y - height - ABOVE_PX}px`
  }
  place()
  // React calls the returned function when the element goes, which ends the subscription.
  return pointerStore.subscribe(place)
}

export function InTheHand({ className, children }: { className?: string; children: ReactNode }) {
  return createPortal(
    <div
      aria-hidden
      ref={followPointer}
      className={cx(
        'pointer-events-none fixed top-0 left-0 z-40 overflow-hidden rounded bg-sheet shadow-float will-change-[translate]',
        className,
      )}
    >
      {children}
    </div>,
    document.body,
  )
}
