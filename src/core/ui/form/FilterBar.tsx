import { useEffect, useRef, type ReactNode } from 'react'
import { cx } from '#core/ui/cx.ts'
import { formatCount } from '#locale/numbers.ts'
import { useLocale } from '#locale/use-locale.ts'
import { moveInRadioGroup } from './radio-keys.ts'

interface FilterBarProps<Value> {
  label: string
  /** A count is left out while it is not known. */
  options: readonly { value: Value; label: ReactNode; count?: number }[]
  value: Value
  onChange: (value: Value) => void
  /** The choice changes what stands under the bar, instead of narrowing one list. */
  tabs?: boolean
  /** The id of what the tabs change. */
  controls?: string
  className?: string
}

/** A row of filters or tabs; the chosen one stands on a bar. It scrolls sideways where it has no room. */
export function FilterBar<Value extends string | number>({
  label,
  options,
  value,
  onChange,
  tabs,
  controls,
  className,
}: FilterBarProps<Value>) {
  const { locale } = useLocale()
  const row = useRef<HTMLDivElement>(null)
  const chosen = options.findIndex((option) => option.value === value)
  const hasCounts = options.some(({ count }) => count !== undefined)

  // The counts widen the row when they come. `scrollIntoView` would move the page too.
  useEffect(() => {
    const button = row.current?.children[chosen]
    if (!row.current || !(button instanceof HTMLElement)) return
    row.current.scrollLeft = button.offsetLeft - (row.current.clientWidth - button.offsetWidth) / 2
  }, [chosen, hasCounts])

  function stateOf(index: number) {
    if (!tabs) return { 'aria-pressed': index === chosen }
    const tabIndex = index === Math.max(0, chosen) ? 0 : -1
    return { role: 'tab', 'aria-selected': index === chosen, tabIndex, onKeyDown: moveInRadioGroup }
  }

  return (
    <div
      ref={row}
      role={tabs ? 'tablist' : 'group'}
      aria-label={label}
      className={cx('ui-filters', className)}
    >
      {options.map((option, index) => (
        <button
          key={option.value}
          type="button"
          aria-controls={controls}
          {...stateOf(index)}
          onClick={() => onChange(option.value)}
        >
          {option.label}
          {option.count !== undefined && (
            <span className="tabular-nums"> {formatCount(option.count, locale)}</span>
          )}
        </button>
      ))}
    </div>
  )
}
