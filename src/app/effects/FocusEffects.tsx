import { type AnyRouter, useRouter } from '@tanstack/react-router'
import { useEffect } from 'react'
import { focusFaultyFields } from '#core/browser/faulty-field.ts'
import { installFocusedFieldScroll } from '#core/browser/focused-field.ts'
import { focusNewScreen, keepFocusInPlace } from '#core/browser/keep-focus.ts'
import { hasMovedSinceLoad } from '#core/browser/moved-since-load.ts'
import { markPresses } from '#core/browser/pressed.ts'
import { stopStrayPresses } from '#core/browser/stray-press.ts'
import { noteWriting } from '#core/browser/take-focus.ts'

/** Each new screen starts at its title, except for somebody who has pressed Tab before it came. */
function startScreensAtTitle(router: AnyRouter): () => void {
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
  if (hasMovedSinceLoad()) focusNewScreen()
  return () => {
    installed.abort()
    for (const stop of stops) stop()
  }
}

/** What has the focus stays in sight, and when it goes the focus keeps its place. */
export function FocusEffects() {
  const router = useRouter()
  useEffect(() => {
    const stops = [
      installFocusedFieldScroll(),
      keepFocusInPlace(),
      stopStrayPresses(),
      markPresses(),
      focusFaultyFields(),
      noteWriting(),
      startScreensAtTitle(router),
    ]
    return () => stops.forEach((stop) => stop())
  }, [router])
  return null
}
