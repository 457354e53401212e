/*
 * Turns stored template options into the `Brand` that layouts read. Sizes are divided by the
 * layout scale, texts are trimmed with missing ones as empty strings, and each colour becomes a
 * function that takes an optional alpha.
 */
import { hexToRgba } from '#media/color.ts'
import type { Size } from '#media/formats.ts'
import type { BrandTemplateOptions } from './catalog.ts'
import { CONTACT_GAP, layoutScale, M, type Brand, type Tint } from './marks.ts'

function tint(color: string): Tint {
  return (alpha) => (alpha === undefined ? color : hexToRgba(color, alpha))
}

/**
 * Both an empty value and `auto` give the gold. It is also the default for `brandFrom`, so a
 * caller that passes `undefined` as line colour lands here.
 */
function chosenLineColor({ lineColor = '' }: BrandTemplateOptions): string {
  return ['', 'auto'].includes(lineColor.trim().toLowerCase()) ? '#c8a45c' : lineColor.trim()
}

/** The business as a layout shows it on a picture of this size. */
export function brandFrom(
  options: BrandTemplateOptions,
  size: Size,
  hasLogo: boolean,
  nameWidth: Brand['nameWidth'],
  lineColor = chosenLineColor(options),
): Brand {
  const scale = layoutScale(size)
  const W = size.width / scale
  const name = options.businessName?.trim() ?? ''
  const address = options.address?.trim() ?? ''
  const phone = options.phone?.trim() ?? ''
  return {
    W,
    H: size.height / scale,
    inner: W - 2 * M,
    name,
    address,
    phone,
    contact: [address, phone].filter(Boolean).join(CONTACT_GAP),
    hasLogo,
    hasBadge: hasLogo || name !== '',
    nameWidth,
    line: tint(lineColor),
    band: tint(options.bandColor?.trim() || '#1d1d1f'),
    ink: tint(options.textColor?.trim() || '#ffffff'),
  }
}
