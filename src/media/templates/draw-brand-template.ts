import type { CanvasContext } from '#media/canvas.ts'
import { hexToRgba } from '#media/color.ts'
import type { Rect } from '#media/geometry.ts'
import { loadPicture, releasePicture, type Picture } from '#media/load-image.ts'
import { templateLineColorFor, type ColorSampler } from './auto-color.ts'
import { isTemplateAutoColor, templateInitials, type BrandTemplateOptions } from './catalog.ts'
import { cssFont, loadTemplateFonts } from './fonts.ts'
import { layoutFor } from './layouts.ts'
import { layoutScale, M, type Brand, type Tint } from './marks.ts'
import { openingBetween } from './opening.ts'
import { paintMark } from './painters.ts'

function tint(color: string): Tint {
  return (alpha) => (alpha === undefined ? color : hexToRgba(color, alpha))
}

function chosenLineColor({ lineColor = '' }: BrandTemplateOptions): string {
  return ['', 'auto'].includes(lineColor.trim().toLowerCase()) ? '#c8a45c' : lineColor.trim()
}

/** Draws a layout over what is on the canvas, and says where it leaves the picture free. Colours are automatic only with a sampler. */
export function drawBrandTemplate(
  ctx: CanvasContext,
  width: number,
  height: number,
  layoutId: number,
  options: BrandTemplateOptions,
  logo: Picture | null = null,
  colorSampler: ColorSampler | null = null,
): Rect {
  const scale = layoutScale({ width, height })
  const [W, H] = [width / scale, height / scale]
  const sampler = isTemplateAutoColor(options) ? colorSampler : null
  const wholePicture = sampler?.(0, 0, width, height)
  const lineColor = wholePicture ? templateLineColorFor(wholePicture) : chosenLineColor(options)
  const textColor = options.textColor?.trim() || '#ffffff'
  const name = options.businessName?.trim() ?? ''
  const address = options.address?.trim() ?? ''
  const phone = options.phone?.trim() ?? ''

  ctx.save()
  const brand: Brand = {
    W,
    H,
    inner: W - 2 * M,
    name,
    address,
    phone,
    contact: [address, phone].filter(Boolean).join('   ·   '),
    hasLogo: logo !== null,
    hasBadge: logo !== null || name !== '',
    nameWidth(font) {
      ctx.font = cssFont(font, scale)
      return ctx.measureText(name).width / scale
    },
    line: tint(lineColor),
    band: tint(options.bandColor?.trim() || '#1d1d1f'),
    ink: tint(textColor),
  }
  const marks = layoutFor(layoutId)(brand).filter((mark) => typeof mark === 'object')
  const easel = { ctx, scale, W, logo, initials: templateInitials(name), lineColor, textColor, sampler }
  for (const mark of marks) paintMark(easel, mark)
  ctx.restore()
  const opening = openingBetween(marks, brand)
  return {
    x: opening.x * scale,
    y: opening.y * scale,
    width: opening.width * scale,
    height: opening.height * scale,
  }
}

/** Waits for what layouts are drawn with, the fonts and the logo. A logo that does not load is left out. */
export async function withTemplateLogo<T>(
  logoUrl: string | null | undefined,
  draw: (logo: Picture | null) => T | Promise<T>,
): Promise<T> {
  const address = logoUrl?.trim()
  const [logo] = await Promise.all([
    address ? loadPicture(address).catch(() => null) : null,
    loadTemplateFonts(),
  ])
  try {
    return await draw(logo)
  } finally {
    releasePicture(logo)
  }
}
