import type { CSSProperties, ReactNode } from 'react'
import { useColumns } from './use-columns.ts'
import './shelves.css'

export interface ShelvesProps<Item> {
  label: string
  items: readonly Item[]
  children: (item: Item) => ReactNode
}

/** With more cards, drawing them all takes longer than loading what draws only some. */
export const MOST_CARDS = 20

/** Cards in rows, each row on its counter: all of a short list, and the beginning of one for `LongShelves`. */
export function Shelves<Item>({ label, items, children }: ShelvesProps<Item>) {
  const columns = useColumns()
  const rows = Math.ceil(Math.min(items.length, MOST_CARDS) / columns)
  return (
    <div role="list" aria-label={label} className="shelves" style={{ '--columns': columns } as CSSProperties}>
      {Array.from({ length: rows }, (_, row) => (
        <div key={row} className="shelf">
          <ShelfCards items={items} first={row * columns} columns={columns}>
            {children}
          </ShelfCards>
        </div>
      ))}
    </div>
  )
}

interface ShelfCardsProps<Item> extends Omit<ShelvesProps<Item>, 'label'> {
  first: number
  columns: number
}

export function ShelfCards<Item>({ items, first, columns, children: cardOf }: ShelfCardsProps<Item>) {
  return items.slice(first, first + columns).map((item, column) => (
    // Keyed by place: when a card goes, the focus stays on the same button of the one that moves up.
    <div key={column} role="listitem" aria-posinset={first + column + 1} aria-setsize={items.length}>
      {cardOf(item)}
    </div>
  ))
}
