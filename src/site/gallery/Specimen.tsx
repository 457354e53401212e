/*
 * Gives the gallery its two wrappers: a titled section with a rule above it, and a wrapping row
 * for samples side by side.
 */
import type { ReactNode } from 'react'

export function Specimen({ name, children }: { name: string; children: ReactNode }) {
  // A grid item won't normally shrink below its content; min-w-0 lifts that limit for wide
  // samples.
  return (
    <section className="flex min-w-0 flex-col gap-4 border-t-2 border-ink pt-2">
      <h2 className="text-smallest font-semibold text-soft">{name}</h2>
      {children}
    </section>
  )
}

export function Row({ children }: { children: ReactNode }) {
  return <div className="flex flex-wrap items-center gap-3">{children}</div>
}
