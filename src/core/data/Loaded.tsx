import type { ReactNode } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { LoadFailure } from '#core/errors/LoadFailure.tsx'
import { PageTitle } from '#core/ui/page/PageTitle.tsx'
import { RowsSkeleton } from '#core/ui/status/RowsSkeleton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import type { Reading } from './reading.ts'

const LOADING = defineTexts({ tr: 'Yükleniyor', en: 'Loading' })

interface LoadedProps<Data> {
  /** What `useQuery` gave, or several of them `together`. */
  query: Reading<Data>
  /** Says what is missing, such as "Siparişler yüklenemedi." The reason is added. */
  failed: string
  /** The page's title, where it comes with the data. A failure stands under it. */
  title?: string
  /** Best in the shape of what will come; `null` shows nothing. */
  waiting?: ReactNode
  /** Left out where the screen goes on without the data, and only a failure is to be shown. */
  children?: (data: Data) => ReactNode
}

/** Waiting, failed or there. Data once there stays through failed readings, and with it what was typed. */
export function Loaded<Data>({
  query: { data, error, refetch },
  failed,
  title,
  children,
  waiting = children && <RowsSkeleton />,
}: LoadedProps<Data>) {
  const loading = useTexts(LOADING)
  if (data !== undefined) return children?.(data)
  if (error)
    return (
      <>
        {title && <PageTitle>{title}</PageTitle>}
        <LoadFailure message={failed} error={error} onRetry={refetch} />
      </>
    )
  if (!waiting) return null
  return (
    <>
      {waiting}
      <span role="status" className="sr-only">
        {loading}
      </span>
    </>
  )
}
