/*
 * Shows one value as a number, a bar and a hint, with number and bar coloured by the same lookup.
 * The value is used directly as a percentage, so it should lie between 0 and 100.
 */
import { cx } from '#core/ui/cx.ts'
import { scoreColors } from './score-colors.ts'

interface ScoreMeterProps {
  label: string
  value: number
  hint: string
  /** A band of the score, which stands below the two main meters. */
  minor?: boolean
}

export function ScoreMeter({ label, value, hint, minor }: ScoreMeterProps) {
  const colors = scoreColors(value)
  // The bar is hidden from screen readers because the number already says the same.
  return (
    <div className="grid content-start gap-1">
      <p className="flex items-baseline justify-between gap-2 text-small">
        <span className="font-semibold">{label}</span>{' '}
        <span className={cx('tabular-nums', minor ? 'font-bold' : 'text-section', colors.number)}>
          {value}
        </span>
      </p>
      <div aria-hidden className="h-1 overflow-hidden rounded-full bg-line">
        <div className={cx('h-full', colors.bar)} style={{ width: `${value}%` }} />
      </div>
      <p className="text-smallest text-soft">{hint}</p>
    </div>
  )
}
