/*
 * Lays out a titled block: a heading over a thick rule, an optional note at its far end, then the
 * content.
 */
import { type ReactNode, useId } from 'react'
import { BreakableName } from '#core/ui/BreakableName.tsx'

interface RuledSectionProps {
  title: string
  /** At the other end of the title's line: a count, a range. */
  note?: ReactNode
  className?: string
  children: ReactNode
}

export function RuledSection({ title, note, className, children }: RuledSectionProps) {
  // The generated id joins section and heading, so the region is announced by its title even when
  // several stand on one page.
  const id = useId()
  return (
    <section aria-labelledby={id} className={className}>
      <div className="flex flex-wrap items-baseline justify-between gap-x-3 border-b-2 border-ink pb-2">
        <h2 id={id} className="text-section">
          <BreakableName isTitle>{title}</BreakableName>
        </h2>
        {note && <p className="text-smallest text-soft">{note}</p>}
      </div>
      {children}
    </section>
  )
}
