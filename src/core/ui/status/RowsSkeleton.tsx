import { cx } from '#core/ui/cx.ts'
import { Skeleton } from './Skeleton.tsx'

/** Stands where a list's rows will be; `className` can give them another height. */
export function RowsSkeleton({ rows = 4, className }: { rows?: number; className?: string }) {
  return (
    <div aria-busy className={cx('divide-y', className)}>
      {Array.from({ length: rows }, (_, row) => (
        <div key={row} className="grid h-17 content-center gap-2">
          <Skeleton className="h-4 w-2/5" />
          <Skeleton className="h-3 w-3/5" />
        </div>
      ))}
    </div>
  )
}
