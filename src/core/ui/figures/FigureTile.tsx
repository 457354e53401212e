import type { ComponentProps, ReactNode } from 'react'
import { cx } from '#core/ui/cx.ts'
import { Sparkline } from './Sparkline.tsx'

/** Holds `FigureTile`s: two to a row on a phone, more where there is room. */
export function FigureTiles({ className, ...rest }: ComponentProps<'dl'>) {
  return (
    <dl
      className={cx('grid grid-cols-[repeat(auto-fill,minmax(min(100%,8.5rem),1fr))] gap-4', className)}
      {...rest}
    />
  )
}

interface FigureTileProps {
  label: ReactNode
  /** A formatted number. A text without a digit, such as "Henüz veri yok", is shown small and without unit. */
  value: string
  unit?: ReactNode
  series?: readonly number[]
  tone?: 'good' | 'bad'
}

export function FigureTile({ label, value, unit, series, tone }: FigureTileProps) {
  return (
    <div className="min-w-0">
      <dt className="text-small text-soft">{label}</dt>
      {/\d/.test(value) ? (
        <dd>
          <span className={cx('text-decision', tone === 'good' && 'text-ok', tone === 'bad' && 'text-bad')}>
            {value}
          </span>{' '}
          {unit && <span className="inline-block text-smallest text-soft">{unit}</span>}
          {series && <Sparkline values={series} className="mt-1" />}
        </dd>
      ) : (
        <dd className="pt-1 text-small text-soft">{value}</dd>
      )}
    </div>
  )
}
