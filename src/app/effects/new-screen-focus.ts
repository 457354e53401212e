import type { AnyRouter } from '@tanstack/react-router'
import { focusNewScreen } from '#core/browser/keep-focus.ts'

/** Each new screen starts at its title, except for somebody who has pressed Tab before it came. */
export function installNewScreenFocus(router: AnyRouter): () => void {
  let hasMovedOn = false
  const installed = new AbortController()
  document.addEventListener('keydown', ({ key }) => void (hasMovedOn ||= key === 'Tab'), {
    capture: true,
    signal: installed.signal,
  })
  const stops = [
    router.subscribe('onBeforeNavigate', () => {
      hasMovedOn = false
    }),
    router.subscribe('onRendered', ({ pathChanged }) => {
      if (pathChanged && !hasMovedOn) focusNewScreen()
    }),
  ]
  return () => {
    installed.abort()
    for (const stop of stops) stop()
  }
}
