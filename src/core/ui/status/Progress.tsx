import { cx } from '#core/ui/cx.ts'

interface ProgressProps {
  /** For screen readers; the words that are seen are the caller's. */
  label: string
  value: number
  max?: number
  className?: string
}

/** How far something has come, by default in percent. */
export function Progress({ label, value, max = 100, className }: ProgressProps) {
  const reached = Math.max(0, Math.min(value, max))
  return (
    <div
      role="progressbar"
      aria-label={label}
      aria-valuenow={Math.round(reached)}
      aria-valuemin={0}
      aria-valuemax={max}
      className={cx('h-1.5 overflow-hidden rounded-full bg-line', className)}
    >
      <div
        className="h-full bg-ink transition-[width] duration-move ease-move forced-colors:bg-[CanvasText]"
        style={{ width: `${max > 0 ? (100 * reached) / max : 0}%` }}
      />
    </div>
  )
}
