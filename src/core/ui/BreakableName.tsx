import type { ReactNode } from 'react'
import { softHyphens } from './soft-hyphens.ts'

/**
 * A name or title whose long words may break. A screen reader spells out the syllables, so it gets the name itself.
 * Whatever is no plain text stays as it is.
 */
export function BreakableName({ children: name }: { children: ReactNode }) {
  if (typeof name !== 'string') return name
  const shown = softHyphens(name)
  if (shown === name) return name
  return (
    <span className="relative">
      <span className="sr-only">{name}</span>
      <span aria-hidden>{shown}</span>
    </span>
  )
}
