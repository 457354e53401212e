import { type ReactNode, useId } from 'react'
import { BreakableName } from '#core/ui/BreakableName.tsx'

interface ToolSectionProps {
  title: string
  as?: 'section' | 'aside'
  children: ReactNode
}

/** A heading with its content beside it where there is room, in line with a group of questions. */
export function ToolSection({ title, as: Section = 'section', children }: ToolSectionProps) {
  const id = useId()
  return (
    <Section aria-labelledby={id} className="grid grid-cols-1 gap-y-3 @4xl:grid-cols-3">
      <h2 id={id} className="text-section @4xl:pt-4 @4xl:pr-8">
        <BreakableName isTitle>{title}</BreakableName>
      </h2>
      <div className="border-t-2 border-ink @4xl:col-span-2">{children}</div>
    </Section>
  )
}
