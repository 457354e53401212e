/*
 * Draws a label, joining the caller's classes to `ui-label`.
 */
import type { ComponentProps } from 'react'
import { cx } from '#core/ui/cx.ts'

export function Label({ htmlFor, className, ...rest }: ComponentProps<'label'>) {
  return <label htmlFor={htmlFor} className={cx('ui-label', className)} {...rest} />
}
