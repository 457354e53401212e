import { useElementScrollRestoration, useRouterState } from '@tanstack/react-router'
import { useEffect, useEffectEvent } from 'react'

/** On a slow line the data takes so long. */
const PATIENCE_MS = 10_000

const MOVES = ['pointerdown', 'keydown', 'touchstart', 'wheel']

/** Follows the growing page to this place, until the reader moves. Returns the function that ends it. */
function goTo(top: number): () => void {
  const growth = new ResizeObserver(() => scrollTo({ top }))
  function stop() {
    growth.disconnect()
    clearTimeout(timer)
    for (const move of MOVES) window.removeEventListener(move, stop)
  }
  const timer = setTimeout(stop, PATIENCE_MS)
  for (const move of MOVES) window.addEventListener(move, stop, { passive: true })
  growth.observe(document.body)
  return stop
}

/**
 * The router scrolls to where the reader was, once. A screen whose data has to come again, after a reload or a long
 * look at another page, is too short for that at first.
 */
export function ReturnToPlace() {
  const entry = useRouterState({ select: ({ resolvedLocation }) => resolvedLocation?.state.__TSR_key })
  const left = useElementScrollRestoration({ getElement: () => window })
  const returnToLeft = useEffectEvent(() => (left?.scrollY ? goTo(left.scrollY) : undefined))
  useEffect(() => returnToLeft(), [entry])
  return null
}
