/*
 * Lays out one step of the composer: a heading row with an optional aside, then the contents in a
 * single column.
 */
import type { ReactNode } from 'react'
import { BreakableName } from '#core/ui/BreakableName.tsx'

interface ComposerStepProps {
  /**
   * Written to `data-step` and not shown as text. A fifth step would need this type widened.
   */
  n: 1 | 2 | 3 | 4
  title: string
  /** Stands at the right end of the heading. */
  aside?: ReactNode
  children: ReactNode
}

export function ComposerStep({ n, title, aside, children }: ComposerStepProps) {
  return (
    <section data-step={n}>
      <div className="mb-2 flex min-h-9 flex-wrap items-center justify-between gap-x-4 gap-y-2">
        <h2 className="text-section">
          <BreakableName isTitle>{title}</BreakableName>
        </h2>
        {aside}
      </div>
      <div className="grid grid-cols-1 gap-3">{children}</div>
    </section>
  )
}
