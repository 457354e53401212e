import type { RouterHistory } from '@tanstack/react-router'
import { openLayers } from './use-back-to-close.ts'

/** In a history entry's state: how many layers lie over the page there. */
const KEY = 'openLayers'

/** One layer often closes for the next to open. */
const SETTLE_MS = 50

/** On a slow line a page that is being left stays this long, and a step in the history would call it back. */
const LEAVING_MS = 60_000

/** A step may never be taken, when a link to another program comes between. */
const STEP_MS = 1000

export const layersHere = (): number => history.state?.[KEY] ?? 0

/**
 * Gives each open layer a history entry, so that "back" closes it. The entry copies the page's. The router would take
 * it for a move, so it never hears of one, and before each move of its own the page's entry is the current one again.
 */
export function keepLayersInHistory(pages: RouterHistory): () => void {
  let settling: ReturnType<typeof setTimeout>
  let leavingUntil = 0
  /** How many entries "back" has just left. They are still there to go forward to. */
  let ahead = 0
  /** A step that we have asked the browser for. */
  let step: Promise<void> | undefined
  let endStep = () => {}
  /** The page itself is asking for another one, by a link or a script. */
  let isAsking = false
  let isReloadLost = false

  function go(steps: number): Promise<void> {
    step = new Promise<void>((resolve) => {
      endStep = resolve
      setTimeout(resolve, STEP_MS)
      history.go(steps)
    }).then(() => {
      step = undefined
      if (isReloadLost) location.reload()
    })
    return step
  }

  /** As many entries as layers. */
  function settle(): void {
    if (step) return
    const missing = openLayers.get().length - layersHere()
    const steps = Math.min(missing, ahead)
    ahead = 0
    // What has opened meanwhile gets its entry at once, or "back" would leave the page.
    if (steps) return void go(steps).then(() => openLayers.get().length > layersHere() && settle())
    // A plain link to a part of the page leaves an entry without a state.
    if (missing && !history.state) History.prototype.replaceState.call(history, pages.location.state, '')
    for (let count = layersHere() + 1; count <= openLayers.get().length; count++)
      History.prototype.pushState.call(history, { ...history.state, [KEY]: count }, '')
  }

  function settleSoon(): void {
    clearTimeout(settling)
    settling = setTimeout(settle, Math.max(SETTLE_MS, leavingUntil - performance.now()))
  }

  function hearLayers(): void {
    // What has opened gets its entry before the next press.
    if (openLayers.get().length > layersHere()) queueMicrotask(settle)
    else settleSoon()
  }

  function hearStep(isWithinPage: boolean): void {
    if (step) return endStep()
    const layers = openLayers.get()
    const left = layers.slice(isWithinPage ? layersHere() : 0).reverse()
    if (isWithinPage) ahead = left.length
    for (const close of left) close()
    // The entry of a layer that had closed already: the press meant what lies under it.
    if (isWithinPage && !left.length && layersHere() === layers.length) history.back()
  }

  async function returnToPage(): Promise<void> {
    await step
    ahead = 0
    if (layersHere() && performance.now() > leavingUntil) await go(-layersHere())
  }

  function isWithinPage(): boolean {
    const page = pages.location.state.__TSR_key
    return page !== undefined && page === history.state?.__TSR_key
  }
  const tellRouter = pages.notify
  pages.notify = (action) => {
    if (action.type !== 'GO' || !isWithinPage()) tellRouter(action)
  }
  const unblock = pages.block({
    enableBeforeUnload: false,
    async blockerFn({ action }) {
      if (action === 'PUSH' || action === 'REPLACE') await returnToPage()
      else hearStep(isWithinPage())
      settleSoon()
      return false
    },
  })
  const unsubscribe = openLayers.subscribe(hearLayers)
  const stopped = new AbortController()
  const { signal } = stopped
  const noteAsking = ({ destination }: NavigateEvent) => void (isAsking = !destination.sameDocument)
  window.navigation?.addEventListener('navigate', noteAsking, { signal })
  function noteLeaving(): void {
    leavingUntil = performance.now() + LEAVING_MS
    // Of the browser's own reload only this event tells, and a step that is under way stops it.
    isReloadLost = Boolean(step && window.navigation && !isAsking)
    settleSoon()
  }
  window.addEventListener('beforeunload', noteLeaving, { signal })
  // The page may have been loaded anew while something was open.
  hearLayers()

  return () => {
    clearTimeout(settling)
    pages.notify = tellRouter
    unblock()
    unsubscribe()
    stopped.abort()
  }
}
