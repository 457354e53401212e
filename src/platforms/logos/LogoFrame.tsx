import type { CSSProperties, ReactNode } from 'react'
import { cx } from '#core/ui/cx.ts'

export interface LogoProps {
  className?: string
  /** For a platform that is not connected or not available. */
  grayscale?: boolean
}

interface LogoFrameProps extends LogoProps {
  style?: CSSProperties
  children?: ReactNode
}

export function LogoFrame({ className, grayscale, style, children }: LogoFrameProps) {
  return (
    <svg
      viewBox="0 0 48 48"
      aria-hidden
      data-grayscale={grayscale || undefined}
      className={cx('platform-logo', className)}
      style={style}
    >
      {children}
    </svg>
  )
}

/**
 * The coloured square that most marks stand on, in white. It is the ground of the whole: a browser that darkens pages by
 * itself turns a black shape white, too.
 */
export function LogoSquare({
  fill,
  radius = 12,
  children,
  ...frame
}: LogoProps & { fill: string; radius?: number; children: ReactNode }) {
  return (
    <LogoFrame
      {...frame}
      style={{ background: frame.grayscale ? '#6b7280' : fill, borderRadius: `${(radius / 48) * 100}%` }}
    >
      <g fill="#fff">{children}</g>
    </LogoFrame>
  )
}
