import { type Desk, DESK_NAMES } from '#core/config/desk.ts'
import { cx } from '#core/ui/cx.ts'
import { SiteMark } from '#core/ui/SiteMark.tsx'
import { BrandMark } from './BrandMark.tsx'

/** The product's, unless a page speaks for the site on which it stands. */
export function BrandWordmark({ desk = 'pelora', className }: { desk?: Desk; className?: string }) {
  return (
    <span translate="no" className={cx('brand-wordmark', className)}>
      {desk === 'pelora' ? <BrandMark /> : <SiteMark site={desk} className="brand-mark" />}
      {DESK_NAMES[desk]}
    </span>
  )
}
