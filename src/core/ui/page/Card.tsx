/*
 * Thin wrappers that give plain elements their card classes, to be nested by the caller as needed.
 * `className` is taken out of the props and joined through `cx`; left in `rest`, it would
 * overwrite the fixed class, since the spread comes last.
 */
import type { ComponentProps } from 'react'
import { cx } from '#core/ui/cx.ts'

/** For what floats, such as a sample post. Lists, figures and sections get no box. */
export function Card({ className, ...rest }: ComponentProps<'div'>) {
  return <div className={cx('ui-card', className)} {...rest} />
}

export function CardHeader({ className, ...rest }: ComponentProps<'div'>) {
  return <div className={cx('ui-card-header', className)} {...rest} />
}

export function CardTitle({ className, children, ...rest }: ComponentProps<'h3'>) {
  return (
    <h3 className={cx('ui-card-title', className)} {...rest}>
      {children}
    </h3>
  )
}

export function CardDescription({ className, ...rest }: ComponentProps<'p'>) {
  return <p className={cx('ui-card-description', className)} {...rest} />
}

export function CardContent({ className, ...rest }: ComponentProps<'div'>) {
  return <div className={cx('ui-card-content', className)} {...rest} />
}
