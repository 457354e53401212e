import { type ReactNode, useId } from 'react'

interface BoardPanelProps {
  title: string
  /** A line under the title. */
  note?: ReactNode
  /** An underlined word at the title's end. */
  action?: ReactNode
  className?: string
  children: ReactNode
}

/** One section of a board. */
export function BoardPanel({ title, note, action, className, children }: BoardPanelProps) {
  const titleId = useId()
  return (
    <section aria-labelledby={titleId} className={className}>
      <div className="mb-3">
        <div className="flex flex-wrap items-baseline justify-between gap-x-3">
          <h2 id={titleId} className="min-w-0 flex-[1_1_9rem] text-section">
            {title}
          </h2>
          {action && <div className="-my-2">{action}</div>}
        </div>
        {note && <p className="mt-1 text-small text-soft">{note}</p>}
      </div>
      {children}
    </section>
  )
}
