import type { ComponentProps, ReactNode } from 'react'
import { cx } from '#core/ui/cx.ts'

/** Holds `ValueRow`s: close together, or `ruled` as rows with hairlines. */
export function ValueList({ ruled, className, ...rest }: ComponentProps<'dl'> & { ruled?: boolean }) {
  return <dl className={cx('text-small', ruled ? 'divide-y *:py-2.5' : '*:py-1', className)} {...rest} />
}

interface ValueRowProps {
  label: ReactNode
  /** A small line under both, such as what the value is made of. */
  note?: ReactNode
  /** `no` for what the shop has written itself. */
  translate?: 'no'
  children: ReactNode
}

export function ValueRow({ label, note, translate, children }: ValueRowProps) {
  return (
    <div className="flex flex-wrap items-baseline justify-between gap-x-4">
      <dt className="min-w-0 text-soft">{label}</dt>
      <dd translate={translate} className="min-w-0 font-semibold tabular-nums">
        {children}
      </dd>
      {note && <dd className="w-full text-smallest text-soft">{note}</dd>}
    </div>
  )
}
