import { type ReactNode, useId } from 'react'
import { useMediaQuery } from '#core/browser/use-media-query.ts'
import { BreakableName } from '#core/ui/BreakableName.tsx'
import { Disclosure } from '#core/ui/page/Disclosure.tsx'

interface BoardPanelProps {
  title: string
  /** A line under the title. */
  note?: ReactNode
  /** An underlined word at the title's end. */
  action?: ReactNode
  /** It is not for now: on phones a folded row. */
  isLater?: boolean
  children: ReactNode
}

/** One section of a board. */
export function BoardPanel({ title, note, action, isLater, children }: BoardPanelProps) {
  const titleId = useId()
  const isPhone = !useMediaQuery('(width >= 48rem)')
  if (isLater && isPhone)
    return (
      <Disclosure title={title} className="-mt-px border-y">
        {children}
        {action}
      </Disclosure>
    )

  return (
    <section aria-labelledby={titleId}>
      <div className="mb-3">
        <div className="flex flex-wrap items-baseline justify-between gap-x-3">
          <h2 id={titleId} className="min-w-0 flex-[1_1_9rem] text-section">
            <BreakableName isTitle>{title}</BreakableName>
          </h2>
          {action && <div className="-my-2">{action}</div>}
        </div>
        {note && <p className="mt-1 text-small text-soft">{note}</p>}
      </div>
      {children}
    </section>
  )
}
