import type { ReactNode } from 'react'

const LETTER = String.raw`[\p{Script=Arabic}\p{Script=Hebrew}]`
const WORDS = new RegExp(`(${LETTER}(?:[\\p{L}\\p{M}\\p{S}\\p{Cf}\\s'’"״׳&.-]*${LETTER}\\p{M}*)?)`, 'u')

/** Names that run from right to left stand apart in a line, or they would pull the figures beside them along. */
export function ownDirection(line: string): ReactNode {
  const parts = line.split(WORDS)
  return parts.length === 1
    ? line
    : parts.map((part, place) => (place % 2 ? <bdi key={place}>{part}</bdi> : part))
}
