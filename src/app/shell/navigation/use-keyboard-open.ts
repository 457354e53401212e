import { useEffect, useState } from 'react'
import { TYPED_INTO } from '#core/browser/take-focus.ts'

/** Less than this is the browser's own bar coming and going. */
const LEAST_KEYBOARD_HEIGHT = 80

/** Whether the on-screen keyboard takes the bottom of the window: an iPhone's covers it, Android's makes it lower. */
export function useKeyboardOpen(): boolean {
  const [isOpen, setOpen] = useState(false)

  // Asked only when it may have changed: the browser lays out the whole page for the answer.
  useEffect(() => {
    const view = window.visualViewport
    if (!view) return undefined
    // For each width, as the phone may be turned while somebody types.
    const wholeHeights = new Map([[window.innerWidth, window.innerHeight]])
    function look() {
      const { innerWidth: width, innerHeight: height } = window
      // A window that is low while nobody types is so by itself.
      const isTyping = document.activeElement?.matches(TYPED_INTO) ?? false
      const whole = isTyping ? Math.max(height, wholeHeights.get(width) ?? 0) : height
      wholeHeights.set(width, whole)
      // Zooming in makes the visual viewport smaller too; its scale takes that out again.
      const covered = height - view!.height * view!.scale - view!.offsetTop
      setOpen(Math.max(covered, whole - height) > LEAST_KEYBOARD_HEIGHT)
    }
    view.addEventListener('resize', look)
    return () => view.removeEventListener('resize', look)
  }, [])

  return isOpen
}
