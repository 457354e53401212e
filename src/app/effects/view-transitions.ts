import type { AnyRouter } from '@tanstack/react-router'
import { REDUCED_MOTION } from '#core/browser/use-media-query.ts'

/** On the root element from the moment the new screen is there until the old one has faded. */
const ARRIVING_CLASS = 'page-arriving'

const ARRIVAL_MS = 180

/** A press should be answered within 100 ms, and finding its screen has used some of them. */
const FELT_DELAY_MS = 70

let isRunning = false

/** Taking the old screen's picture costs a cheap phone more than drawing the new one. */
let isDeviceTooSlow = false

function canUseViewTransition(): boolean {
  const isWanted = !document.hidden && !matchMedia(REDUCED_MOTION).matches
  return 'startViewTransition' in document && isWanted && !isRunning
}

const afterNextFrame = (run: () => void) => requestAnimationFrame(() => setTimeout(run))

function endTransition(): void {
  document.documentElement.classList.remove(ARRIVING_CLASS)
  isRunning = false
}

/**
 * Runs the update, as a transition where one can be shown. One that is asked for while another runs happens at
 * once; one that the browser skips or aborts is no error. Only the update's own failure comes through. Once a
 * transition has kept somebody waiting, new screens still fade in, but the old ones go at once.
 */
export async function safeStartViewTransition(update: () => Promise<void>): Promise<void> {
  if (!canUseViewTransition()) return update()

  function arrive() {
    document.documentElement.classList.add(ARRIVING_CLASS)
    return update()
  }

  isRunning = true
  if (isDeviceTooSlow) return arrive().finally(() => setTimeout(endTransition, ARRIVAL_MS))

  const askedAt = performance.now()
  let transition: ViewTransition
  try {
    transition = document.startViewTransition(arrive)
  } catch {
    endTransition()
    return update()
  }
  transition.ready.then(
    () => afterNextFrame(() => (isDeviceTooSlow ||= performance.now() - askedAt > FELT_DELAY_MS)),
    () => {},
  )
  transition.finished.then(endTransition, endTransition)
  return transition.updateCallbackDone
}

/** A move to another screen fades. A new filter, fragment or reading of the same screen does not. */
export function installSafeViewTransitions(router: AnyRouter): void {
  router.startViewTransition = (update) => {
    const shown = router.state.resolvedLocation?.pathname
    const isMove = shown !== undefined && shown !== router.latestLocation.pathname
    return isMove ? safeStartViewTransition(update) : update()
  }
}
