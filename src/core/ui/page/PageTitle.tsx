import type { ReactNode } from 'react'
import { BreakableName } from '#core/ui/BreakableName.tsx'
import { cx } from '#core/ui/cx.ts'

/** More letters than a phone's line holds at the title's full size. */
const LONG_TITLE = 14

export function PageTitle({ children }: { children: ReactNode }) {
  const isLong = typeof children === 'string' && children.length > LONG_TITLE
  return (
    <h1 className={cx('min-w-0 text-title wrap-anywhere', isLong && 'max-sm:text-decision')}>
      <BreakableName isTitle>{children}</BreakableName>
    </h1>
  )
}
