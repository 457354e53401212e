import { type UIEvent, useRef, useState } from 'react'

/** Pages side by side in a row that scrolls: by a finger, or by `goTo`. */
export function usePager() {
  const row = useRef<HTMLDivElement>(null)
  const [index, setIndex] = useState(0)
  // The pages that a button's scroll passes are not arrived at, or a quick second press would be lost.
  const heading = useRef<number>(undefined)

  function goTo(page: number) {
    if (page === index) return
    heading.current = page
    setIndex(page)
    row.current?.scrollTo({ left: page * row.current.clientWidth })
  }

  function onScroll({ currentTarget: { scrollLeft, clientWidth } }: UIEvent) {
    const position = scrollLeft / Math.max(clientWidth, 1)
    if (heading.current === undefined) setIndex(Math.round(position))
    else if (Math.abs(position - heading.current) < 0.01) heading.current = undefined
  }

  const takeOver = () => (heading.current = undefined)

  return { index, goTo, rowProps: { ref: row, onScroll, onTouchStart: takeOver, onWheel: takeOver } }
}
