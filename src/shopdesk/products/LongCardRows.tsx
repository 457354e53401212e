import { useWindowVirtualizer } from '@tanstack/react-virtual'
import { CARD_ROWS, CardRows, type CardRowsProps } from './CardRows.tsx'

export function LongCardRows({ cards, children }: CardRowsProps) {
  // oxlint-disable-next-line react/incompatible-library -- it is read anew in each render and goes to nothing memoized
  const rows = useWindowVirtualizer({ ...CARD_ROWS, count: cards.length })
  return (
    <CardRows cards={cards} rows={rows}>
      {children}
    </CardRows>
  )
}
