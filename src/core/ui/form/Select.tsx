import { ChevronDown } from 'lucide-react'
import type { ComponentProps } from 'react'
import { cx } from '#core/ui/cx.ts'
import { useValueField, type ValueProps } from './use-value-field.ts'

export type SelectProps = ComponentProps<'select'> & ValueProps

/** The browser's own list, which a phone shows best. `className` sizes the whole. */
export function Select({ className, ...props }: SelectProps) {
  return (
    <span className={cx('relative block', className)}>
      <select {...useValueField<HTMLSelectElement, SelectProps>(props)} className="ui-input" />
      <ChevronDown className="pointer-events-none absolute top-1/2 right-3 -translate-y-1/2" />
    </span>
  )
}
