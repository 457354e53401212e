import { useRouter, type AnyRouter } from '@tanstack/react-router'
import { useWindowVirtualizer, type VirtualItem } from '@tanstack/react-virtual'
import { useLayoutEffect, useState } from 'react'

const ESTIMATED_ROW_PX = 420
/** Enough for the Tab key and a screen reader always to find the next card. */
const SPARE_ROWS = 2

interface Place {
  historyEntry: string | undefined
  scrollY: number
  /** Without the heights as they were measured, the same offset would be another row. */
  measured: VirtualItem[]
}

let left: Place | undefined

const historyEntryOf = (router: AnyRouter): string | undefined => router.history.location.state.key

/** The rows to draw of a list that begins `top` pixels down the page. Going back finds it as long as it was left. */
export function useKeptRows(count: number, top: number) {
  const router = useRouter()
  const [place] = useState(() => (left?.historyEntry === historyEntryOf(router) ? left : undefined))
  // oxlint-disable-next-line react/incompatible-library -- it is read anew in each render and goes to nothing memoized
  const rows = useWindowVirtualizer({
    count,
    estimateSize: () => ESTIMATED_ROW_PX,
    overscan: SPARE_ROWS,
    scrollMargin: top,
    initialMeasurementsCache: place?.measured,
    initialOffset: () => place?.scrollY ?? window.scrollY,
  })

  useLayoutEffect(
    () =>
      router.subscribe('onBeforeNavigate', ({ fromLocation, pathChanged }) => {
        if (!pathChanged) return
        left = {
          historyEntry: fromLocation?.state.key,
          scrollY: window.scrollY,
          measured: rows.takeSnapshot(),
        }
      }),
    [router, rows],
  )

  return rows
}
