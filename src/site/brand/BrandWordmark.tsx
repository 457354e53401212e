import { cx } from '#core/ui/cx.ts'
import { BrandMark } from './BrandMark.tsx'

export function BrandWordmark({ className }: { className?: string }) {
  return (
    <span translate="no" className={cx('brand-wordmark', className)}>
      <BrandMark />
      Pelora
    </span>
  )
}
