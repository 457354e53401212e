/*
 * The title and its optional line share one block and the tools get another; without children the
 * `tools` wrapper is not drawn at all.
 */
import type { ReactNode } from 'react'
import { PageTitle } from './PageTitle.tsx'

interface ShellPageHeaderProps {
  title: ReactNode
  sub?: ReactNode
  /** The screen's tools. */
  children?: ReactNode
}

export function ShellPageHeader({ title, sub, children }: ShellPageHeaderProps) {
  return (
    <div className="head">
      <div className="min-w-0">
        <PageTitle>{title}</PageTitle>
        {sub && <p className="mt-2 max-w-prose text-soft">{sub}</p>}
      </div>
      {children && <div className="tools">{children}</div>}
    </div>
  )
}
