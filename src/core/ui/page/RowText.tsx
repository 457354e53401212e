import type { ReactNode } from 'react'

export interface RowTextProps {
  icon?: ReactNode
  label: ReactNode
  hint?: ReactNode
  value?: ReactNode
}

/** What a row says before its chevron or control. The value moves under a long label. */
export function RowText({ icon, label, hint, value }: RowTextProps) {
  return (
    <>
      {icon}
      <span className="flex min-w-0 flex-1 flex-wrap items-center justify-between gap-x-3">
        <span className="min-w-0">
          <span className="block font-medium">{label}</span>
          {hint && <span className="block text-smallest text-soft">{hint}</span>}
        </span>{' '}
        {value != null && <span className="min-w-0 text-small text-soft">{value}</span>}
      </span>
    </>
  )
}
