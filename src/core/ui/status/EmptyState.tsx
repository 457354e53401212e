import type { ReactNode } from 'react'

interface EmptyStateProps {
  icon?: ReactNode
  title: ReactNode
  body: ReactNode
  action?: ReactNode
  className?: string
}

/** An empty place on the counter, a sentence, and the way to fill it. */
export function EmptyState({ icon, title, body, action, className }: EmptyStateProps) {
  return (
    <div className={className}>
      <div className="counter" aria-hidden>
        <div className="ui-place w-24 text-soft *:size-7">{icon}</div>
      </div>
      <p className="mt-3 text-section">{title}</p>
      <p className="mt-1 max-w-prose text-soft">{body}</p>
      {action && <div className="mt-4">{action}</div>}
    </div>
  )
}
