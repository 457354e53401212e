import { afterFirstInput } from '#core/browser/after-first-input.ts'

/**
 * After a reload the router scrolls to where the reader was, but a signed-in screen is still empty then. This waits
 * until the page is long enough, or the reader moves. Returns the function that ends it.
 */
export function returnToPlace(top = 0): () => void {
  const waiting = new AbortController()
  const growth = new ResizeObserver(() => {
    if (document.documentElement.scrollHeight < top + innerHeight) return
    scrollTo({ top })
    waiting.abort()
  })
  waiting.signal.addEventListener('abort', () => growth.disconnect())
  afterFirstInput(() => waiting.abort(), waiting.signal)
  if (top && !scrollY) growth.observe(document.body)
  return () => waiting.abort()
}
