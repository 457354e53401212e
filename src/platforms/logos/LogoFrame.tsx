import type { ReactNode } from 'react'
import { cx } from '#core/ui/cx.ts'

export interface LogoProps {
  className?: string
  /** For a platform that is not connected or not available. */
  grayscale?: boolean
}

export function LogoFrame({ className, grayscale, children }: LogoProps & { children?: ReactNode }) {
  return (
    <svg
      viewBox="0 0 48 48"
      aria-hidden
      data-grayscale={grayscale || undefined}
      className={cx('platform-logo', className)}
    >
      {children}
    </svg>
  )
}

/** The coloured square that most marks stand on, in white. */
export function LogoSquare({
  fill,
  radius = 12,
  children,
  ...frame
}: LogoProps & { fill: string; radius?: number; children: ReactNode }) {
  return (
    <LogoFrame {...frame}>
      <rect width={48} height={48} rx={radius} fill={frame.grayscale ? '#6b7280' : fill} />
      <g fill="#fff">{children}</g>
    </LogoFrame>
  )
}
