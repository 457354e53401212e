import { softHyphens } from './soft-hyphens.ts'

/** A name whose long words may break. A screen reader spells out the syllables, so it gets the name itself. */
export function BreakableName({ children: name }: { children: string }) {
  const shown = softHyphens(name)
  if (shown === name) return name
  return (
    <span className="relative">
      <span className="sr-only">{name}</span>
      <span aria-hidden>{shown}</span>
    </span>
  )
}
