/*
 * Draws a placeholder span and passes other attributes on to it.
 */
import type { ComponentProps } from 'react'
import { cx } from '#core/ui/cx.ts'

export function Skeleton({ className, ...rest }: ComponentProps<'span'>) {
  return <span className={cx('ui-skeleton', className)} {...rest} />
}
