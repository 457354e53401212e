import type { ReactNode } from 'react'
import { cx } from '#core/ui/cx.ts'
import { formatCount } from '#locale/numbers.ts'
import { useLocale } from '#locale/use-locale.ts'

interface BarsProps {
  /** `text` stands at the bar's end in place of the count. */
  rows: readonly { key: string | number; label: ReactNode; value: number; text?: ReactNode }[]
  /** The value of a full bar; by default the largest. */
  max?: number
  className?: string
}

/** Amounts to compare, each with its number at the end of its bar. */
export function Bars({ rows, max = Math.max(...rows.map(({ value }) => value)), className }: BarsProps) {
  const { locale } = useLocale()
  return (
    <dl
      className={cx(
        'grid grid-cols-[fit-content(45%)_minmax(0,1fr)] items-center gap-x-4 gap-y-2 text-small',
        className,
      )}
    >
      {rows.map(({ key, label, value, text }) => (
        <div key={key} className="contents">
          <dt className="flex min-w-0 items-center gap-2 wrap-anywhere">{label}</dt>
          <dd className="flex items-center gap-2.5 font-semibold whitespace-nowrap tabular-nums">
            {value > 0 && (
              <span
                className="min-w-1 rounded-r-full border-t-8 border-primary"
                // A full bar leaves room for its number.
                style={{ width: `calc((100% - 3.5rem) * ${Math.min(1, value / max)})` }}
              />
            )}
            {text ?? formatCount(value, locale)}
          </dd>
        </div>
      ))}
    </dl>
  )
}
