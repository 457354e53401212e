import { ChevronDown } from 'lucide-react'
import { useState, type ReactNode } from 'react'
import { cx } from '#core/ui/cx.ts'
import { RowText } from './RowText.tsx'

interface DisclosureProps {
  id?: string
  icon?: ReactNode
  title: ReactNode
  hint?: ReactNode
  /** What is chosen inside, or how much of it there is. */
  note?: ReactNode
  startsOpen?: boolean
  className?: string
  /** Mounted only while it is open, so what it needs is loaded only then. */
  children: ReactNode
}

/** A folded row: it opens in place. One that opens a sheet or a page is a `SettingsRow`. */
export function Disclosure({
  id,
  icon,
  title,
  hint,
  note,
  startsOpen = false,
  className,
  children,
}: DisclosureProps) {
  const [open, setOpen] = useState(startsOpen)
  return (
    <details
      id={id}
      open={startsOpen}
      className={className}
      onToggle={({ target, currentTarget }) => target === currentTarget && setOpen(currentTarget.open)}
    >
      <summary className="ui-row list-none [&::-webkit-details-marker]:hidden">
        <RowText icon={icon} label={title} hint={hint} value={note} />
        <ChevronDown className={cx('text-soft', open && 'rotate-180')} />
      </summary>
      {open && <div className="grid grid-cols-1 gap-4 pt-1 pb-4">{children}</div>}
    </details>
  )
}
