import type { AnyRouter } from '@tanstack/react-router'
import { REDUCED_MOTION } from '#core/browser/use-media-query.ts'

/** On the root element from the moment the new screen is there until the old one has faded. */
const ARRIVING_CLASS = 'page-arriving'

let isRunning = false

function canUseViewTransition(): boolean {
  const isWanted = !document.hidden && !matchMedia(REDUCED_MOTION).matches
  return 'startViewTransition' in document && isWanted && !isRunning
}

/**
 * Runs the update, as a transition where one can be shown. One that is asked for while another runs happens at
 * once; one that the browser skips or aborts is no error. Only the update's own failure comes through.
 */
export async function safeStartViewTransition(update: () => Promise<void>): Promise<void> {
  if (!canUseViewTransition()) return update()

  const { classList } = document.documentElement
  let transition: ViewTransition
  try {
    transition = document.startViewTransition(() => {
      classList.add(ARRIVING_CLASS)
      return update()
    })
  } catch {
    return update()
  }
  isRunning = true
  void Promise.allSettled([transition.ready, transition.finished]).then(() => {
    classList.remove(ARRIVING_CLASS)
    isRunning = false
  })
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
