/*
 * One headed block of a longer text. `lang` sits on the section, so it holds for heading and body
 * alike.
 */
import type { ReactNode } from 'react'

export function LegalSection({
  heading,
  lang,
  children,
}: {
  heading: ReactNode
  lang?: string
  children: ReactNode
}) {
  return (
    <section lang={lang} className="mt-8 first:mt-0">
      <h2 className="text-section">{heading}</h2>
      <div className="mt-2 max-w-prose space-y-3 text-small leading-relaxed text-soft">{children}</div>
    </section>
  )
}
