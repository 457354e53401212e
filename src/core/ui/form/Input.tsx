/*
 * Draws an input from what `useValueField` makes of the props; `className` follows the spread, so
 * `ui-input` is kept.
 */
import type { ComponentProps } from 'react'
import { cx } from '#core/ui/cx.ts'
import { useValueField, type ValueProps } from './use-value-field.ts'

export type InputProps = ComponentProps<'input'> & ValueProps

export function Input(props: InputProps) {
  return (
    <input
      {...useValueField<HTMLInputElement, InputProps>(props)}
      className={cx('ui-input', props.className)}
    />
  )
}
