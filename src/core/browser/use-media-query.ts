/*
 * Lets a component follow a media query and draw again when its answer changes.
 */
import { useCallback, useSyncExternalStore } from 'react'

export const REDUCED_MOTION = '(prefers-reduced-motion: reduce)'

/** Followed live; false until the page has mounted. */
export function useMediaQuery(query: string): boolean {
  // Kept while the query is the same, as React subscribes anew whenever this function changes.
  const subscribe = useCallback(
    (listener: () => void) => {
      const media = matchMedia(query)
      media.addEventListener('change', listener)
      return () => media.removeEventListener('change', listener)
    },
    [query],
  )
  return useSyncExternalStore(
    subscribe,
    () => matchMedia(query).matches,
    () => false,
  )
}
