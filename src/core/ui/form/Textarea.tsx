/*
 * Draws a text area from what `useValueField` returns; the caller's `className` is added to
 * `ui-input` instead of replacing it.
 */
import type { ComponentProps } from 'react'
import { cx } from '#core/ui/cx.ts'
import { useValueField, type ValueProps } from './use-value-field.ts'

export type TextareaProps = ComponentProps<'textarea'> & ValueProps

export function Textarea(props: TextareaProps) {
  return (
    <textarea
      {...useValueField<HTMLTextAreaElement, TextareaProps>(props)}
      className={cx('ui-input', props.className)}
    />
  )
}
