/*
 * A small label in a `span`. `variant` is written out as `data-variant` and adds no class of its
 * own.
 */
import type { ComponentProps } from 'react'
import { cx } from '#core/ui/cx.ts'

type BadgeVariant =
  | 'default'
  | 'solid'
  | 'warning'
  | 'danger'
  | 'success'
  | 'secondary'
  | 'destructive'
  | 'outline'

export function Badge({
  variant = 'default',
  className,
  ...rest
}: ComponentProps<'span'> & { variant?: BadgeVariant }) {
  return <span data-variant={variant} className={cx('ui-badge', className)} {...rest} />
}
