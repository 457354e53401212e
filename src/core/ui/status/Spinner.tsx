import { cx } from '#core/ui/cx.ts'

/** Only a sign: the words beside it say what is going on. */
export function Spinner({ className }: { className?: string }) {
  return (
    <svg viewBox="0 0 24 24" width={18} height={18} aria-hidden className={cx('ui-spinner', className)}>
      <g stroke="currentColor" strokeWidth={2.25} strokeLinecap="round">
        <path d="M12 2v4M4.9 4.9l2.9 2.9M2 12h4" />
        <path d="M4.9 19.1l2.9-2.9M12 18v4M16.2 16.2l2.9 2.9M18 12h4M16.2 7.8l2.9-2.9" opacity={0.5} />
      </g>
    </svg>
  )
}
