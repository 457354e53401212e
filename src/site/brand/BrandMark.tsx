/*
 * Shows a logo image if there is a usable address and draws the built-in shape otherwise. The
 * staff's address comes first, then the one in the locale's texts.
 */
import { useState } from 'react'
import { safeHref } from '#core/config/safe-href.ts'
import { FAMILY_SITE_MARKS } from '#core/config/site-marks.ts'
import { cx } from '#core/ui/cx.ts'
import { useLocale } from '#locale/use-locale.ts'
import { useBrandLogo } from './use-brand-logo.ts'

/** The product's logo: the staff's where they have set one that loads, else the built-in mark. */
export function BrandMark({ className }: { className?: string }) {
  const { texts } = useLocale()
  const logo = useBrandLogo('pelora') ?? safeHref(texts.tokens.logo)
  // Holds the address that failed, not a flag: if '/a.png' breaks, the shape appears, but a later
  // '/b.png' differs from it and gets its own try.
  const [broken, setBroken] = useState<string>()

  if (logo && logo !== broken) {
    return (
      <img
        src={logo}
        alt=""
        className={cx('brand-mark object-contain', className)}
        onError={() => setBroken(logo)}
      />
    )
  }
  return (
    <svg viewBox="0 0 160 160" fill="currentColor" aria-hidden className={cx('brand-mark', className)}>
      <path d={FAMILY_SITE_MARKS.pelora.path} transform="translate(13) scale(0.4347)" />
    </svg>
  )
}
