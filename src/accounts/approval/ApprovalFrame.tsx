import { Link } from '@tanstack/react-router'
import type { LucideIcon } from 'lucide-react'
import type { ReactNode } from 'react'
import { BreakableName } from '#core/ui/BreakableName.tsx'
import { Button } from '#core/ui/Button.tsx'
import { cx } from '#core/ui/cx.ts'
import { BrandWordmark } from '#site/brand/BrandWordmark.tsx'

interface ApprovalFrameProps {
  icon: LucideIcon
  title: string
  /** The site's colour lies on the page only while it waits for the person. */
  isWaiting: boolean
  children: ReactNode
}

/** Both approval screens speak Turkish only. */
export function ApprovalFrame({ icon: Icon, title, isWaiting, children }: ApprovalFrameProps) {
  return (
    <main lang="tr" className="min-h-dvh overflow-x-clip">
      <div className="mx-auto max-w-md px-edge pb-12">
        <div className={cx('pt-4 pb-6', isWaiting && 'field')}>
          <BrandWordmark />
          <Icon size={40} strokeWidth={1.5} className="mt-12 mb-3 size-10" />
          <h1 className="text-title">
            <BreakableName isTitle>{title}</BreakableName>
          </h1>
        </div>
        <div aria-live="polite" className="grid grid-cols-1 gap-4 pt-5 wrap-anywhere">
          {children}
        </div>
      </div>
    </main>
  )
}

/** For an address without the code of a request. */
export function NoRequest({ children }: { children: string }) {
  return (
    <>
      <p>{children}</p>
      <Button asChild variant="outline" className="justify-self-start">
        <Link to="/login">Pelora’ya git</Link>
      </Button>
    </>
  )
}
