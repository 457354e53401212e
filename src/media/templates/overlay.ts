import { changePixels, type AnyCanvas, type CanvasContext } from '#media/canvas.ts'
import { adjustColours } from '#media/compose/adjust.ts'
import { drawTemplatePicture } from '#media/compose/template-picture.ts'
import { DEFAULT_CROP } from '#media/crop.ts'
import { drawFramedPhoto } from '#media/draw-photo.ts'
import type { PhotoChange } from '#media/editor/photo-edit.ts'
import { withPhotoAt } from '#media/editor/render-edited-photo.ts'
import { DRAWING_FAILURES } from '#media/failures.ts'
import type { Crop, Size } from '#media/formats.ts'
import type { Picture } from '#media/load-image.ts'
import { toPngDataUrl, withCanvas } from '#media/render.ts'
import { makeCanvasColorSampler } from './auto-color.ts'
import type { BrandTemplateOptions } from './catalog.ts'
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
  /** What the editor is about to make of the photo before it is framed. */
  edit?: PhotoChange
  /** The colour that a finished design stands on. */
  ground?: string
}

export interface LiveOverlayRequest extends Size {
  layoutId?: number | null
  /** The business's own overlay, drawn where there is no layout. */
  templateDataUrl?: string | null
  options: BrandTemplateOptions
  logoUrl?: string | null
  /** What the overlay lies on: its colours depend on it. */
  photo?: PhotoBeneath
}

/** Draws the photo in the colours that the post will show. Those of a design, which has a ground, stay. */
export function drawAsPosted(
  ctx: CanvasContext,
  photo: Picture | AnyCanvas,
  crop: Crop,
  ground?: string,
): void {
  const { width, height } = ctx.canvas
  drawFramedPhoto(ctx, photo, width, height, crop, ground)
  if (!ground) changePixels(ctx, adjustColours)
}

/** False when the photo cannot be loaded. */
function drawBeneath(ctx: CanvasContext, { src, crop = DEFAULT_CROP, edit, ground }: PhotoBeneath) {
  const { width, height } = ctx.canvas
  return withPhotoAt(src, edit, Math.max(width, height), (photo) =>
    drawAsPosted(ctx, photo, crop, ground),
  ).then(
    () => true,
    () => false,
  )
}

/** A layout alone, in the colours that the final picture will give it, and where it leaves room. The caller closes the bitmap. */
export function drawLiveOverlay(request: LiveOverlayRequest) {
  const { width, height, layoutId, templateDataUrl, options, logoUrl, photo } = request
  const size = { width, height, willReadFrequently: true }
  const drawOn = (ctx: CanvasContext, backdrop: CanvasContext | null) => {
    if (!layoutId) return drawTemplatePicture(ctx, templateDataUrl ?? '', options.businessName ?? '')
    const sampler = backdrop && makeCanvasColorSampler(ctx, backdrop)
    return withTemplateLogo(logoUrl, (logo) =>
      drawBrandTemplate(ctx, width, height, layoutId, options, logo, sampler),
    )
  }
  const draw = (backdrop: CanvasContext | null) =>
    withCanvas(size, async (ctx) => {
      const opening = await drawOn(ctx, backdrop)
      return { overlay: await createImageBitmap(ctx.canvas), opening }
    })
  if (!photo || !layoutId) return draw(null)
  return withCanvas(size, async (backdrop) => draw((await drawBeneath(backdrop, photo)) ? backdrop : null))
}
