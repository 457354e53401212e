import { useEffect, useState } from 'react'
import { createPageStore, usePageStore } from '#core/browser/page-store.ts'

/** So long it takes to see that the composer has gone and a text has come. */
const CALM_MS = 3000

/** The post that the composer has just made, and whose page comes in its place. */
export const justMade = createPageStore<string | undefined>(undefined)

/**
 * Where the composer's bar waited for the text, the post's page has "share", and whoever has tapped on the one still
 * taps on the other. So the new bar waits until nobody has tapped on it for a moment.
 */
export function useTapsOver(postId: string) {
  const isTapped = usePageStore(justMade) === postId
  const [taps, setTaps] = useState(0)
  useEffect(() => {
    if (!isTapped) return
    const timer = setTimeout(() => justMade.set(undefined), CALM_MS)
    return () => clearTimeout(timer)
  }, [isTapped, taps])
  return { areTapsOver: !isTapped, onPointerDown: isTapped ? () => setTaps((count) => count + 1) : undefined }
}
