import { formatPercent } from '#locale/numbers.ts'
import { useLocale } from '#locale/use-locale.ts'

/** How far something has come, for the eye: a line that is read aloud would be said anew at each step. */
export function SilentPercent({ value }: { value: number }) {
  const { locale } = useLocale()
  return <span aria-hidden>{formatPercent(value, locale)}</span>
}
