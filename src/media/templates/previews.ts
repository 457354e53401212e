/*
 * Paints each catalogue layout as a small JPEG, over the given photo or a plain gradient. Logo and
 * photo are opened once around the whole run, and a single canvas serves the layouts one after
 * another. Each pass lays a new backdrop, draws the layout on it and encodes the result under the
 * layout's id.
 */
import type { CanvasContext } from '#media/canvas.ts'
import { DEFAULT_CROP } from '#media/crop.ts'
import type { Crop } from '#media/formats.ts'
import { withPicture, type Picture } from '#media/load-image.ts'
import { toJpegDataUrl, withCanvas } from '#media/render.ts'
import { makeCanvasColorSampler } from './auto-color.ts'
import { BRAND_TEMPLATES, type BrandTemplateOptions } from './catalog.ts'
import { drawBrandTemplate, withTemplateLogo } from './draw-brand-template.ts'
import { drawAsPosted } from './overlay.ts'

/**
 * A fifth of 1080 by 1350. `layoutScale` gives min(216 / 1080, 270 / 800) = 0.2 here, so a preview
 * has the proportions of the full picture.
 */
const TEMPLATE_PREVIEW_WIDTH = 216
const TEMPLATE_PREVIEW_HEIGHT = 270

/** Layout id to JPEG data URL. */
export type TemplatePreviews = Partial<Record<number, string>>

/** Stands in for a photo, without drawing the eye from the layout. */
function drawPreviewBackdrop(ctx: CanvasContext, width: number, height: number) {
  const ground = ctx.createLinearGradient(0, 0, width, height)
  ground.addColorStop(0, '#d9cfc3')
  ground.addColorStop(1, '#8e8a86')
  ctx.fillStyle = ground
  ctx.fillRect(0, 0, width, height)
  ctx.fillStyle = 'rgba(255, 255, 255, 0.35)'
  ctx.beginPath()
  ctx.ellipse(width / 2, 0.45 * height, 0.22 * width, 0.2 * height, 0, 0, 2 * Math.PI)
  ctx.fill()
}

/** A photo, and how each layout has it framed. */
export interface PhotoInLayouts {
  src: string
  /** The colour that a finished design stands on. */
  ground?: string
  crops: Record<number, Crop>
}

interface PreviewsRequest {
  options: BrandTemplateOptions
  logoUrl?: string | null
  photo?: PhotoInLayouts
}

export function drawTemplatePreviews({ options, logoUrl, photo }: PreviewsRequest) {
  const [width, height] = [TEMPLATE_PREVIEW_WIDTH, TEMPLATE_PREVIEW_HEIGHT]
  const drawOn = (picture?: Picture) =>
    withTemplateLogo(logoUrl, (logo) =>
      withCanvas({ width, height, willReadFrequently: true }, async (ctx) => {
        const previews: TemplatePreviews = {}
        for (const { id } of BRAND_TEMPLATES) {
          if (picture) drawAsPosted(ctx, picture, photo?.crops[id] ?? DEFAULT_CROP, photo?.ground)
          else drawPreviewBackdrop(ctx, width, height)
          // The sampler must come after the photo and before the marks, since it reads this same
          // canvas.
          drawBrandTemplate(ctx, width, height, id, options, logo, picture && makeCanvasColorSampler(ctx))
          // Awaited before the next pass, which paints over the shared canvas.
          previews[id] = await toJpegDataUrl(ctx, 0.82)
        }
        return previews
      }),
    )
  // Any rejection with the photo starts the run again on the gradient; if that fails too, the
  // caller gets the error.
  return photo ? withPicture(photo.src, drawOn).catch(() => drawOn()) : drawOn()
}
