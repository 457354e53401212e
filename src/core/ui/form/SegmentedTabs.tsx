/*
 * Draws a choice of one among several as a row of radio buttons with a pill behind them. The
 * caller holds the value: a click hands the option's value to `onChange`, and an arrow key does
 * the same by way of `moveInRadioGroup`, which clicks the neighbour.
 */
import type { CSSProperties, ReactNode } from 'react'
import { cx } from '#core/ui/cx.ts'
import { moveInRadioGroup } from './radio-keys.ts'

interface SegmentedTabsProps<Value> {
  options: readonly { value: Value; label: ReactNode; disabled?: boolean }[]
  value: Value
  onChange: (value: Value) => void
  label: string
  className?: string
  pillClassName?: string
  itemClassName?: string
  activeClassName?: string
  idleClassName?: string
}

export function SegmentedTabs<Value extends string | number>({
  options,
  value,
  onChange,
  label,
  className,
  pillClassName,
  itemClassName,
  activeClassName,
  idleClassName,
}: SegmentedTabsProps<Value>) {
  // A value that matches no option gives -1, which becomes 0: the first button is then drawn as
  // checked and keeps `tabIndex` 0, without which Tab would reach none.
  const selected = Math.max(
    0,
    options.findIndex((option) => option.value === value),
  )

  return (
    <div
      role="radiogroup"
      aria-label={label}
      className={cx('ui-tabs', className)}
      style={{ '--ui-tabs-n': options.length, '--ui-tabs-i': selected } as CSSProperties}
    >
      <span aria-hidden className={cx('ui-tabs-pill', pillClassName)} />
      {options.map((option, index) => (
        <button
          key={option.value}
          type="button"
          role="radio"
          aria-checked={index === selected}
          tabIndex={index === selected ? 0 : -1}
          disabled={option.disabled}
          className={cx('ui-tabs-item', itemClassName, index === selected ? activeClassName : idleClassName)}
          onClick={() => onChange(option.value)}
          onKeyDown={moveInRadioGroup}
        >
          {option.label}
        </button>
      ))}
    </div>
  )
}
