import { useEffect } from 'react'
import { createPageStore, usePageStore } from '#core/browser/page-store.ts'
import type { XCounter } from './validate.ts'

/** Plain length stands in until X's own counting has loaded; without links and emoji the two agree. */
const counter = createPageStore<XCounter>((text) => text.length)

/** The counter for `validatePlatformPost`. Only a post that goes to X makes the page load it. */
export async function loadXCounter(platforms: readonly string[]): Promise<XCounter> {
  if (platforms.includes('x')) counter.set((await import('./x-length.ts')).xWeightedLength)
  return counter.get()
}

/** The same for a screen that counts while the person types. */
export function useXCounter(platforms: readonly string[]): XCounter {
  const goesToX = platforms.includes('x')
  useEffect(() => {
    // A failed load leaves the stand-in; the check before a post is made asks again.
    if (goesToX) loadXCounter(['x']).catch(() => undefined)
  }, [goesToX])
  return usePageStore(counter)
}
