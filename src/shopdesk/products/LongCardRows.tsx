import { useWindowVirtualizer } from '@tanstack/react-virtual'
import { CARD_ROWS, CardRows, type CardRowsProps } from './CardRows.tsx'

export function LongCardRows(props: CardRowsProps) {
  // oxlint-disable-next-line react/incompatible-library -- it is read anew in each render and goes to nothing memoized
  const rows = useWindowVirtualizer({ ...CARD_ROWS, count: props.cards.length })
  return <CardRows {...props} rows={rows} />
}
