import { ChevronRight } from 'lucide-react'
import { cloneElement, type ReactElement, type ReactNode } from 'react'

interface SettingsRowProps {
  label: ReactNode
  hint?: ReactNode
  value?: ReactNode
  /** Makes the row a button that leads on. */
  onClick?: () => void
  /** Makes the row this link, given without children. */
  link?: ReactElement<{ className?: string }>
  /** A control at the row's end, such as a switch. */
  children?: ReactNode
}

/** Rows stand in a parent with `divide-y`. */
export function SettingsRow({ label, hint, value, onClick, link, children }: SettingsRowProps) {
  const content = (
    <>
      <span className="flex min-w-0 flex-1 flex-wrap items-center justify-between gap-x-3">
        <span className="min-w-0">
          <span className="block font-medium">{label}</span>
          {hint && <span className="block text-smallest text-soft">{hint}</span>}
        </span>
        {value != null && <span className="min-w-0 text-small text-soft">{value}</span>}
      </span>
      {children}
      {(link ?? onClick) && <ChevronRight className="text-soft" />}
    </>
  )

  if (link) return cloneElement(link, { className: 'ui-row' }, content)
  if (!onClick) return <div className="ui-row">{content}</div>
  return (
    <button type="button" className="ui-row" onClick={onClick}>
      {content}
    </button>
  )
}
