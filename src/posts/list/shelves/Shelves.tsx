import { useLayoutEffect, useRef, useState, type CSSProperties, type ReactNode } from 'react'
import { useColumns } from './use-columns.ts'
import { useKeptRows } from './use-kept-rows.ts'
import './shelves.css'

interface ShelvesProps<Item> {
  label: string
  items: readonly Item[]
  children: (item: Item) => ReactNode
}

/** Cards in rows, each row on its counter. Only the rows near the window are in the page. */
export function Shelves<Item>({ label, items, children: cardOf }: ShelvesProps<Item>) {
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
          {items.slice(row * columns, (row + 1) * columns).map((item, column) => (
            // Keyed by place: when a card goes, the focus stays on the same button of the one that moves up.
            <div
              key={column}
              role="listitem"
              aria-posinset={row * columns + column + 1}
              aria-setsize={items.length}
            >
              {cardOf(item)}
            </div>
          ))}
        </div>
      ))}
    </div>
  )
}
