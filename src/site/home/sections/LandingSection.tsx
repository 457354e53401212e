import type { ReactNode } from 'react'

interface LandingSectionProps {
  /** Of the heading. */
  id: string
  /** Where a link to the section leads. */
  anchor?: string
  title: string
  intro?: string
  children: ReactNode
}

/** On wide screens the heading stands beside what it names. */
export function LandingSection({ id, anchor, title, intro, children }: LandingSectionProps) {
  return (
    <section
      id={anchor}
      aria-labelledby={id}
      className="mt-18 grid grid-cols-1 gap-x-12 gap-y-6 lg:mt-28 lg:grid-cols-3"
    >
      <div>
        <h2 id={id} className="text-decision sm:text-title">
          {title}
        </h2>
        {intro && <p className="mt-4 max-w-prose text-soft">{intro}</p>}
      </div>
      <div className="lg:col-span-2">{children}</div>
    </section>
  )
}
