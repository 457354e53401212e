/*
 * A section named by its own heading: `useId` gives the `h2` an id and `aria-labelledby` points to
 * it, so several sections can share a page without their ids clashing. `lang` covers title,
 * description and children together.
 */
import { type ReactNode, useId } from 'react'
import { BreakableName } from '#core/ui/BreakableName.tsx'

interface PopupSectionProps {
  title: string
  description?: string
  /** For a section that is Turkish in both languages. */
  lang?: string
  testId?: string
  children: ReactNode
}

export function PopupSection({ title, description, lang, testId, children }: PopupSectionProps) {
  const titleId = useId()
  return (
    <section
      lang={lang}
      aria-labelledby={titleId}
      data-testid={testId}
      className="grid grid-cols-1 gap-3 not-first:mt-3"
    >
      <div>
        <h2 id={titleId} className="text-name">
          <BreakableName isTitle>{title}</BreakableName>
        </h2>
        {description && <p className="mt-1 text-small text-soft">{description}</p>}
      </div>
      {children}
    </section>
  )
}
