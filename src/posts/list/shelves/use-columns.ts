import { useMediaQuery } from '#core/browser/use-media-query.ts'

/** In rem, so that very large text gets one card to a row. */
export function useColumns(): number {
  const isWide = useMediaQuery('(min-width: 56.25rem)')
  const isTight = useMediaQuery('(max-width: 18rem)')
  if (isWide) return 4
  return isTight ? 1 : 2
}
