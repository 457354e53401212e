import type { CanvasContext } from '#media/canvas.ts'
import { DEFAULT_CROP } from '#media/crop.ts'
import { drawFramedPhoto } from '#media/draw-photo.ts'
import { DRAWING_FAILURES } from '#media/failures.ts'
import type { Crop, Size } from '#media/formats.ts'
import { withPicture } from '#media/load-image.ts'
import { toPngDataUrl, withCanvas } from '#media/render.ts'
import { makeCanvasColorSampler } from './auto-color.ts'
import { isTemplateAutoColor, type BrandTemplateOptions } from './catalog.ts'
import { drawBrandTemplate, withTemplateLogo } from './draw-brand-template.ts'

interface TemplateOverlayRequest extends Omit<BrandTemplateOptions, 'autoColor'>, Partial<Size> {
  layoutId: number
  logoDataUrl?: string | null
}

/** A layout alone, in its given colours, as a transparent PNG. */
export function renderTemplateOverlay(request: TemplateOverlayRequest): Promise<string> {
  const { layoutId, width = 1080, height = 1350, logoDataUrl, ...options } = request
  return withCanvas({ width, height, failure: DRAWING_FAILURES.noOverlayCanvas }, async (ctx) => {
    await withTemplateLogo(logoDataUrl, (logo) =>
      drawBrandTemplate(ctx, width, height, layoutId, options, logo),
    )
    return toPngDataUrl(ctx)
  })
}

/** The photo before framing, and its crop. */
export interface PhotoBeneath {
  src: string
  crop?: Crop
}

interface LiveOverlayRequest extends Size {
  layoutId: number
  options: BrandTemplateOptions
  logoUrl?: string | null
  /** What the overlay lies on, for automatic colours. */
  photo?: PhotoBeneath
}

/** Draws the photo as the post will show it. False when it cannot be loaded. */
export function drawBeneath(ctx: CanvasContext, { src, crop = DEFAULT_CROP }: PhotoBeneath) {
  return withPicture(src, (photo) =>
    drawFramedPhoto(ctx, photo, ctx.canvas.width, ctx.canvas.height, crop),
  ).then(
    () => true,
    () => false,
  )
}

/** A layout alone, in the colours that the final picture will give it. The caller closes the bitmap. */
export function drawLiveOverlay({ width, height, layoutId, options, logoUrl, photo }: LiveOverlayRequest) {
  const size = { width, height, willReadFrequently: true }
  const draw = (backdrop: CanvasContext | null) =>
    withCanvas(size, async (ctx) => {
      const sampler = backdrop && makeCanvasColorSampler(ctx, backdrop)
      await withTemplateLogo(logoUrl, (logo) =>
        drawBrandTemplate(ctx, width, height, layoutId, options, logo, sampler),
      )
      return createImageBitmap(ctx.canvas)
    })
  if (!photo || !isTemplateAutoColor(options)) return draw(null)
  return withCanvas(size, async (backdrop) => draw((await drawBeneath(backdrop, photo)) ? backdrop : null))
}
