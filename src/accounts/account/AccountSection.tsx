/*
 * Frames one part of the account page with a heading, an optional description and its content, and
 * names the section for screen readers by that heading.
 */
import { type ReactNode, useId } from 'react'
import { BreakableName } from '#core/ui/BreakableName.tsx'

interface AccountSectionProps {
  /** By which a link leads here. */
  id?: string
  title: string
  description?: string
  children: ReactNode
}

export function AccountSection({ id, title, description, children }: AccountSectionProps) {
  // Unique for each use, so several sections on a page do not point at the same heading. The `id`
  // from the props is optional and could not serve for this.
  const titleId = useId()
  return (
    <section id={id} aria-labelledby={titleId} className="min-w-0 scroll-mt-24">
      <div className="mb-4">
        <h2 id={titleId} className="text-section">
          <BreakableName isTitle>{title}</BreakableName>
        </h2>
        {description && <p className="mt-1 text-small text-soft">{description}</p>}
      </div>
      {children}
    </section>
  )
}
