/*
 * A native `label` with `ui-label` put before the caller's classes.
 */
import type { ComponentProps } from 'react'
import { cx } from './cx.ts'

export function Label({ htmlFor, className, ...rest }: ComponentProps<'label'>) {
  return <label htmlFor={htmlFor} className={cx('ui-label', className)} {...rest} />
}
