import type { ComponentProps } from 'react'
import { dressChild } from './as-child.ts'
import { cx } from './cx.ts'

export interface ButtonProps extends ComponentProps<'button'> {
  /** One filled button to a screen; the others are outlined, or an underlined word (`ghost`). */
  variant?: 'default' | 'secondary' | 'outline' | 'ghost' | 'destructive'
  size?: 'default' | 'sm' | 'lg' | 'icon'
  /** Draws the one child, a link, as this button. */
  asChild?: boolean
}

export function Button({
  variant = 'default',
  size = 'default',
  asChild,
  className,
  children,
  ...rest
}: ButtonProps) {
  const look = { className: cx('ui-button', className), 'data-variant': variant, 'data-size': size }
  if (asChild) return dressChild(children, { ...look, ...rest })
  return (
    <button type="button" {...look} {...rest}>
      {children}
    </button>
  )
}
