/*
 * Draws grey shapes in the same rows and columns as the cards to come, with the column count from
 * `useColumns`.
 */
import type { CSSProperties } from 'react'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import { useColumns } from './use-columns.ts'
import './shelves.css'

/**
 * Must divide evenly by each count that `useColumns` gives: 4 columns make 1 row, 2 make 2, and 1
 * makes 4. `Array.from` would cut a fraction down and so drop placeholders.
 */
const PLACEHOLDERS = 4

/** In place of cards that have not come yet. */
export function PendingShelves() {
  const columns = useColumns()
  return (
    <div style={{ '--columns': columns } as CSSProperties}>
      {Array.from({ length: PLACEHOLDERS / columns }, (_, row) => (
        <div key={row} className="shelf">
          {Array.from({ length: columns }, (_, column) => (
            <div key={column}>
              <Skeleton className="aspect-4/5 h-auto rounded rounded-b-none" />
              <Skeleton className="mt-4 h-3 w-4/5 rounded-full" />
              <Skeleton className="mt-2 h-3 w-1/2 rounded-full" />
            </div>
          ))}
        </div>
      ))}
    </div>
  )
}
