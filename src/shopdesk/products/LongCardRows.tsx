import { useWindowVirtualizer } from '@tanstack/react-virtual'
import { useRef } from 'react'
import { usePageTop } from '#core/browser/use-page-top.ts'
import { CARD_ROWS, CardRows, type CardRowsProps } from './CardRows.tsx'

export function LongCardRows(props: CardRowsProps) {
  const list = useRef<HTMLDivElement>(null)
  // On a phone the outcome of an upload, which may be long, stands above the list.
  const scrollMargin = usePageTop(list)
  // oxlint-disable-next-line react/incompatible-library -- it is read anew in each render and goes to nothing memoized
  const rows = useWindowVirtualizer({ ...CARD_ROWS, count: props.cards.length, scrollMargin })
  return (
    <div ref={list}>
      <CardRows {...props} rows={rows} />
    </div>
  )
}
