import type { ReactNode } from 'react'

export function LegalSection({ heading, children }: { heading: ReactNode; children: ReactNode }) {
  return (
    <section className="mt-8">
      <h2 className="text-section">{heading}</h2>
      <div className="mt-2 max-w-prose space-y-3 text-small leading-relaxed text-soft">{children}</div>
    </section>
  )
}
