/*
 * Paints a brand layout onto a canvas that already holds the picture, and loads what that painting
 * needs. The options become a `Brand`, the layout turns it into marks in layout units, and the
 * marks are painted in order at the canvas scale. The same marks then tell which rectangle stays
 * free, returned in canvas units. `withTemplateLogo` is meant to wrap the drawing, since a canvas
 * does not wait for fonts.
 */
import type { CanvasContext } from '#media/canvas.ts'
import type { Rect } from '#media/geometry.ts'
import { loadPicture, releasePicture, type Picture } from '#media/load-image.ts'
import { templateLineColorFor, type ColorSampler } from './auto-color.ts'
import { brandFrom } from './brand.ts'
import { isTemplateAutoColor, templateInitials, type BrandTemplateOptions } from './catalog.ts'
import { cssFont, loadTemplateFonts, type Font } from './fonts.ts'
import { marksFor } from './layouts.ts'
import { layoutScale } from './marks.ts'
import { openingBetween } from './opening.ts'
import { paintMark } from './painters.ts'

/** Draws a layout over what is on the canvas, and says where it leaves the picture free. */
export function drawBrandTemplate(
  ctx: CanvasContext,
  width: number,
  height: number,
  layoutId: number,
  options: BrandTemplateOptions,
  logo: Picture | null = null,
  sampler: ColorSampler | null = null,
): Rect {
  const scale = layoutScale({ width, height })
  const autoColor = isTemplateAutoColor(options)
  // Sampled before any mark is painted, so the colour is the picture's own. Without automatic
  // colours, a sampler or a readable colour this is falsy, and `brandFrom` picks the line colour.
  const wholePicture = autoColor && sampler?.(0, 0, width, height)

  ctx.save()
  // Reads `brand`, which is assigned further down, so it may only be called once `brandFrom` has
  // returned; layouts call it from `marksFor`. It changes `ctx.font`, which `restore` undoes.
  const nameWidth = (font: Font) => {
    ctx.font = cssFont(font, scale)
    return ctx.measureText(brand.name).width / scale
  }
  const lineColor = wholePicture ? templateLineColorFor(wholePicture) : undefined
  const brand = brandFrom(options, { width, height }, logo !== null, nameWidth, lineColor)
  const { W, name, line, ink } = brand
  const marks = marksFor(layoutId, brand)
  const easel = {
    ctx,
    scale,
    W,
    logo,
    initials: templateInitials(name),
    lineColor: line(),
    textColor: ink(),
    autoColor,
    sampler,
  }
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
    // Without `await` here, `finally` would release the logo while an asynchronous `draw` is still
    // using it.
    return await draw(logo)
  } finally {
    releasePicture(logo)
  }
}
