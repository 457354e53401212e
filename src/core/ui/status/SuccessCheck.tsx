/*
 * Draws a tick on a faint disc, both in the current text colour. `aria-hidden` keeps it from
 * screen readers, so words beside it must tell of the success.
 */
import { cx } from '#core/ui/cx.ts'

export function SuccessCheck({ className }: { className?: string }) {
  return (
    <span aria-hidden data-state="in" className={cx('ui-success', className)}>
      <svg viewBox="0 0 24 24" fill="none" className="size-full">
        <circle cx={12} cy={12} r={12} fill="currentColor" opacity={0.16} />
        <path
          d="m7 12.5 3.5 3.5L17 8.5"
          pathLength={1}
          stroke="currentColor"
          strokeWidth={2.25}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </svg>
    </span>
  )
}
