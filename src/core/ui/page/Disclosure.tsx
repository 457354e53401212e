import { ChevronDown } from 'lucide-react'
import { useState, type ReactNode } from 'react'

interface DisclosureProps {
  title: ReactNode
  /** What is chosen inside, or how much of it there is. */
  note?: ReactNode
  startsOpen?: boolean
  className?: string
  /** Mounted only while it is open, so what it needs is loaded only then. */
  children: ReactNode
}

/** A row that opens to show what is not the next thing to do. */
export function Disclosure({ title, note, startsOpen = false, className, children }: DisclosureProps) {
  const [open, setOpen] = useState(startsOpen)
  return (
    <details
      open={startsOpen}
      className={className}
      onToggle={({ target, currentTarget }) => target === currentTarget && setOpen(currentTarget.open)}
    >
      <summary className="ui-row list-none text-small font-semibold [&::-webkit-details-marker]:hidden">
        <span className="flex min-w-0 flex-1 flex-wrap items-baseline justify-between gap-x-3">
          {title} {note && <span className="font-normal text-soft">{note}</span>}
        </span>
        <ChevronDown className={open ? 'rotate-180' : undefined} />
      </summary>
      {open && <div className="grid grid-cols-1 gap-4 pt-1 pb-4">{children}</div>}
    </details>
  )
}
