import { type CSSProperties, useLayoutEffect, useRef, useState } from 'react'
import { ShelfCards, type ShelvesProps } from './Shelves.tsx'
import { useColumns } from './use-columns.ts'
import { useKeptRows } from './use-kept-rows.ts'

/** `Shelves` for any number of cards: only the rows near the window are in the page. */
export function LongShelves<Item>({ label, items, children }: ShelvesProps<Item>) {
  const columns = useColumns()
  const list = useRef<HTMLDivElement>(null)
  const [top, setTop] = useState(0)
  const rows = useKeptRows(Math.ceil(items.length / columns), top)

  // What stands above the list grows and shrinks, and the page with it.
  useLayoutEffect(() => {
    const measure = () => setTop((list.current?.getBoundingClientRect().top ?? 0) + window.scrollY)
    measure()
    const observer = new ResizeObserver(measure)
    observer.observe(document.body)
    return () => observer.disconnect()
  }, [])

  const shown = rows.getVirtualItems()
  const room = {
    '--columns': columns,
    height: rows.getTotalSize(),
    paddingTop: (shown[0]?.start ?? top) - top,
  }

  return (
    <div ref={list} role="list" aria-label={label} className="shelves" style={room as CSSProperties}>
      {shown.map(({ index: row }) => (
        <div key={row} ref={rows.measureElement} data-index={row} className="shelf">
          <ShelfCards items={items} first={row * columns} columns={columns}>
            {children}
          </ShelfCards>
        </div>
      ))}
    </div>
  )
}
