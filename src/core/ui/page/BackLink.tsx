import { createLink } from '@tanstack/react-router'
import { ChevronLeft } from 'lucide-react'
import type { ComponentProps } from 'react'
import { cx } from '#core/ui/cx.ts'

function BackAnchor({ className, children, ...rest }: ComponentProps<'a'>) {
  return (
    // The router marks a link to the path above as current, which a way back is not.
    <a {...rest} aria-current={undefined} className={cx('ui-tool w-fit gap-1', className)}>
      <ChevronLeft className="-ml-1 size-4" />
      {children}
    </a>
  )
}

/** Stands above a page's title and names the page it leads back to. It takes what `Link` takes. */
export const BackLink = createLink(BackAnchor)
