/** Longer than the gap between two events of a drag, shorter than a person notices. */
const SETTLE_MS = 80

/**
 * For an effect that draws something from inputs which may change many times a second. The work starts once they
 * rest; the function that comes back retires it. A drawing that fails leaves the last one standing.
 */
export function whenSettled(
  work: (isCurrent: () => boolean) => Promise<void>,
  restMs = SETTLE_MS,
): () => void {
  let current = true
  const timer = setTimeout(() => void work(() => current).catch(() => {}), restMs)
  return () => {
    current = false
    clearTimeout(timer)
  }
}
