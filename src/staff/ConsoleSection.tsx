/*
 * Frames a part of the console with a heading, an optional description and an optional action
 * beside them.
 */
import { type ReactNode, useId } from 'react'

interface ConsoleSectionProps {
  /**
   * Given by callers that need a fixed anchor, such as 'hatalar'.
   */
  id?: string
  /**
   * A node rather than a string, so that a badge can stand in the heading.
   */
  title: ReactNode
  description?: string
  action?: ReactNode
  children: ReactNode
}

export function ConsoleSection({ id, title, description, action, children }: ConsoleSectionProps) {
  // Generated, so that several sections on one page each take their accessible name from their own
  // heading.
  const titleId = useId()
  return (
    <section id={id} aria-labelledby={titleId}>
      <div className="head">
        <div className="min-w-0">
          <h2 id={titleId} className="text-section">
            {title}
          </h2>
          {description && <p className="mt-1 text-small text-soft">{description}</p>}
        </div>
        {action}
      </div>
      {children}
    </section>
  )
}
