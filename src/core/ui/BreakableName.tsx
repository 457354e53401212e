import type { ReactNode } from 'react'
import { useLocale } from '#locale/use-locale.ts'
import { ownDirection } from './own-direction.tsx'
import { softHyphens } from './soft-hyphens.ts'
import { wholeWords } from './whole-words.tsx'

interface BreakableNameProps {
  /** Whatever is no plain text stays as it is. */
  children: ReactNode
  /** In a title a word breaks only where no line has room for the whole of it. */
  isTitle?: boolean
}

/** A name or title whose long words may break. A screen reader spells out the syllables, so it gets the name itself. */
export function BreakableName({ children: name, isTitle }: BreakableNameProps) {
  const { locale } = useLocale()
  if (typeof name !== 'string') return name
  const shown = softHyphens(name, locale)
  if (shown === name) return ownDirection(name)
  const line = ownDirection(shown)
  return (
    <span className="relative">
      <span className="sr-only select-none">{name}</span>
      <span aria-hidden>{isTitle && line === shown ? wholeWords(shown) : line}</span>
    </span>
  )
}
