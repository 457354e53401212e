import { useEffect, useState } from 'react'

/** Less than this is the browser's own bar coming and going. */
const LEAST_KEYBOARD_HEIGHT = 80

/** Whether the on-screen keyboard covers the bottom of the window. */
export function useKeyboardOpen(): boolean {
  const [isOpen, setOpen] = useState(false)

  // Asked only when it may have changed: the browser lays out the whole page for the answer.
  useEffect(() => {
    const view = window.visualViewport
    if (!view) return undefined
    function look() {
      // Zooming in makes the visual viewport smaller too; its scale takes that out again.
      const covered = window.innerHeight - view!.height * view!.scale - view!.offsetTop
      setOpen(covered > LEAST_KEYBOARD_HEIGHT)
    }
    view.addEventListener('resize', look)
    return () => view.removeEventListener('resize', look)
  }, [])

  return isOpen
}
