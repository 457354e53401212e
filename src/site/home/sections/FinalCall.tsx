/*
 * Closes a landing page with a heading beside two cutout pictures and, below them, the caller's
 * children in a row that wraps. `id` lands on the heading and names the section through
 * `aria-labelledby`, so it must be unique on the page.
 */
import type { ReactNode } from 'react'
import { Cutout } from '#site/home/Cutout.tsx'

/** The title stands on the counter, and the way in hangs under it. */
export function FinalCall({ id, title, children }: { id: string; title: string; children: ReactNode }) {
  return (
    <section aria-labelledby={id} className="mt-18 lg:mt-24">
      <div className="counter-wide flex items-end justify-between gap-4">
        <h2 id={id} className="max-w-xl min-w-0 pb-5 text-decision sm:text-title lg:pb-8">
          {title}
        </h2>
        <div className="flex shrink-0 items-end gap-2">
          <Cutout name="coffee-cup" className="w-28 max-md:hidden" />
          <Cutout name="tulips" className="w-24 sm:w-44" />
        </div>
      </div>
      <div className="flex flex-wrap items-center gap-x-6 gap-y-3 pt-6">{children}</div>
    </section>
  )
}
