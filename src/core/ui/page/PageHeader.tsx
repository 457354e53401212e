/*
 * Lays out a page's title with an optional line above it, another below and an action in a block
 * of its own. An optional part that is left out takes its wrapper and margin with it.
 */
import type { ReactNode } from 'react'
import { cx } from '#core/ui/cx.ts'
import { PageTitle } from './PageTitle.tsx'

interface PageHeaderProps {
  title: ReactNode
  kicker?: ReactNode
  sub?: ReactNode
  action?: ReactNode
  className?: string
}

export function PageHeader({ title, kicker, sub, action, className }: PageHeaderProps) {
  return (
    <header className={cx('pg-head', className)}>
      <div className="min-w-0">
        {kicker && <p className="mb-1 text-smallest font-semibold text-soft">{kicker}</p>}
        <PageTitle>{title}</PageTitle>
        {sub && <p className="mt-2 max-w-prose text-soft">{sub}</p>}
      </div>
      {action && <div className="max-w-full shrink-0">{action}</div>}
    </header>
  )
}
