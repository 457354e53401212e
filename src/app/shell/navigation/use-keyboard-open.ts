import { useSyncExternalStore } from 'react'

/** Less than this is the browser's own bar coming and going. */
const LEAST_KEYBOARD_HEIGHT = 80

function subscribe(listener: () => void): () => void {
  window.visualViewport?.addEventListener('resize', listener)
  return () => window.visualViewport?.removeEventListener('resize', listener)
}

function isKeyboardOpen(): boolean {
  const view = window.visualViewport
  // Zooming in makes the visual viewport smaller too; its scale takes that out again.
  return !!view && window.innerHeight - view.height * view.scale - view.offsetTop > LEAST_KEYBOARD_HEIGHT
}

/** Whether the on-screen keyboard covers the bottom of the window. */
export function useKeyboardOpen(): boolean {
  return useSyncExternalStore(subscribe, isKeyboardOpen, () => false)
}
