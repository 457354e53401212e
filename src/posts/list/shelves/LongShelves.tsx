/*
 * Lays the items out in rows of `columns` cards and lets `useKeptRows` say which rows to draw. The
 * list keeps the height of all rows, and padding stands in for those skipped above.
 */
import { type CSSProperties, useRef } from 'react'
import { usePageTop } from '#core/browser/use-page-top.ts'
import { ShelfCards, type ShelvesProps } from './Shelves.tsx'
import { useColumns } from './use-columns.ts'
import { useKeptRows } from './use-kept-rows.ts'

/** `Shelves` for any number of cards: only the rows near the window are in the page. */
export function LongShelves<Item>({ label, items, children }: ShelvesProps<Item>) {
  const columns = useColumns()
  const list = useRef<HTMLDivElement>(null)
  const top = usePageTop(list)
  // Rounded up for a last row that is not full: 41 items in 4 columns make 11 rows.
  const rows = useKeptRows(Math.ceil(items.length / columns), top)

  const shown = rows.getVirtualItems()
  // A row's `start` counts from the top of the page, so `top` is taken off: with `top` 300 and a
  // first row at 1140, the padding is 840. With no rows it is 0.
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
