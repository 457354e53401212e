import { type ComponentProps, useLayoutEffect } from 'react'
import { cx } from '#core/ui/cx.ts'
import { useValueField, type ValueProps } from './use-value-field.ts'

export interface TextareaProps extends ComponentProps<'textarea'>, ValueProps {
  /** It is as high as its text, and nobody has to scroll in it. */
  grows?: boolean
}

/** For browsers in which the style alone does not make a field grow. */
function fitToContent(field: HTMLTextAreaElement): void {
  if (CSS.supports('field-sizing', 'content')) return
  field.style.height = 'auto'
  field.style.height = `${field.scrollHeight + field.offsetHeight - field.clientHeight}px`
}

export function Textarea({ grows, className, ...props }: TextareaProps) {
  const field = useValueField<HTMLTextAreaElement, TextareaProps>(props)
  const { ref } = field
  useLayoutEffect(() => {
    if (grows && ref.current) fitToContent(ref.current)
  }, [grows, props.value, ref])

  return (
    <textarea {...field} className={cx('ui-input', grows && 'field-sizing-content resize-none', className)} />
  )
}
