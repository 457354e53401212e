import type { Virtualizer } from '@tanstack/react-virtual'
import type { ReactNode } from 'react'
import { useRowKeys } from '#core/ui/form/row-keys.ts'
import type { ProductCard } from './product-card.ts'

/** With the spare rows an arrow key always finds the next one. */
export const CARD_ROWS = { estimateSize: () => 68, overscan: 12 }

export interface CardRowsProps {
  cards: ProductCard[]
  chosenId?: string
  /** Whatever can be pressed in a row takes its `tabIndex`. */
  children: (card: ProductCard, tabIndex: number) => ReactNode
}

interface DrawnRows<Scroller extends Element | Window> extends CardRowsProps {
  /** A catalog can hold thousands of cards, and then only the rows near the view are drawn. Without it, all are. */
  rows?: Virtualizer<Scroller, Element>
}

export function CardRows<Scroller extends Element | Window>(props: DrawnRows<Scroller>) {
  const { cards, chosenId, rows, children } = props
  const drawn = rows?.getVirtualItems()
  const keys = useRowKeys(
    cards.map(({ id }) => id),
    { chosen: chosenId, drawn, bring: rows?.scrollToIndex },
  )
  const top = rows?.options.scrollMargin ?? 0
  return (
    <ul
      {...keys.list}
      className="[overflow-anchor:none]"
      style={{ height: rows?.getTotalSize(), paddingTop: (drawn?.[0]?.start ?? top) - top }}
    >
      {(drawn?.map(({ index }) => index) ?? [...cards.keys()]).map((index) => (
        <li
          key={cards[index]!.id}
          ref={rows?.measureElement}
          data-index={index}
          aria-posinset={index + 1}
          aria-setsize={cards.length}
          className="border-b"
        >
          {children(cards[index]!, keys.tabIndexOf(index))}
        </li>
      ))}
    </ul>
  )
}
