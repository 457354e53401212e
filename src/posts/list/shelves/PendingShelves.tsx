import type { CSSProperties } from 'react'
import { LoadError } from '#core/ui/status/LoadError.tsx'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import { useDictionary } from '#locale/use-dictionary.ts'
import { useTexts } from '#locale/use-locale.ts'
import { useColumns } from './use-columns.ts'

const LOADING = { tr: 'Yükleniyor', en: 'Loading' }
const PLACEHOLDERS = 4

interface PendingShelvesProps {
  query: { isError: boolean; isPaused: boolean; refetch: () => unknown }
}

/** In place of cards that have not come: waiting, or failed. Offline, a query is paused instead of failing. */
export function PendingShelves({ query }: PendingShelvesProps) {
  const t = useDictionary()
  const loading = useTexts(LOADING)
  const columns = useColumns()
  if (query.isError || query.isPaused) return <LoadError message={t('feed.error')} onRetry={query.refetch} />

  return (
    <div role="status" style={{ '--columns': columns } as CSSProperties}>
      <span className="sr-only">{loading}</span>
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
