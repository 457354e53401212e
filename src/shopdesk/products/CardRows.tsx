import type { Virtualizer } from '@tanstack/react-virtual'
import type { ReactNode } from 'react'
import type { ProductCard } from './product-card.ts'

/** The spare rows cover what stands above the list, and the Tab key always finds the next one. */
export const CARD_ROWS = { estimateSize: () => 68, overscan: 12 }

interface CardRowsProps<Scroller extends Element | Window> {
  cards: ProductCard[]
  rows: Virtualizer<Scroller, Element>
  children: (card: ProductCard) => ReactNode
}

/** A catalog can hold thousands of cards, so only the rows near the view are drawn. */
export function CardRows<Scroller extends Element | Window>({
  cards,
  rows,
  children,
}: CardRowsProps<Scroller>) {
  const drawn = rows.getVirtualItems()
  return (
    <ul
      className="[overflow-anchor:none]"
      style={{ height: rows.getTotalSize(), paddingTop: drawn[0]?.start }}
    >
      {drawn.map(({ index }) => (
        <li
          key={cards[index]!.id}
          ref={rows.measureElement}
          data-index={index}
          aria-posinset={index + 1}
          aria-setsize={cards.length}
          className="border-b"
        >
          {children(cards[index]!)}
        </li>
      ))}
    </ul>
  )
}
