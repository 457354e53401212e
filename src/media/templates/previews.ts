import type { CanvasContext } from '#media/canvas.ts'
import { toJpegDataUrl, withCanvas } from '#media/render.ts'
import { makeCanvasColorSampler } from './auto-color.ts'
import { BRAND_TEMPLATES, isTemplateAutoColor, type BrandTemplateOptions } from './catalog.ts'
import { drawBrandTemplate, withTemplateLogo } from './draw-brand-template.ts'
import { drawBeneath, type PhotoBeneath } from './overlay.ts'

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

interface PreviewsRequest {
  options: BrandTemplateOptions
  logoUrl?: string | null
  photo?: PhotoBeneath
}

export function drawTemplatePreviews({ options, logoUrl, photo }: PreviewsRequest) {
  const [width, height] = [TEMPLATE_PREVIEW_WIDTH, TEMPLATE_PREVIEW_HEIGHT]
  const size = { width, height, willReadFrequently: true }
  return withCanvas(size, async (backdrop) => {
    const isOnPhoto = photo !== undefined && (await drawBeneath(backdrop, photo))
    if (!isOnPhoto) drawPreviewBackdrop(backdrop, width, height)

    return withTemplateLogo(logoUrl, (logo) =>
      withCanvas(size, async (ctx) => {
        const previews: TemplatePreviews = {}
        for (const { id } of BRAND_TEMPLATES) {
          ctx.drawImage(backdrop.canvas, 0, 0)
          const sampler = isOnPhoto && isTemplateAutoColor(options) ? makeCanvasColorSampler(ctx) : null
          drawBrandTemplate(ctx, width, height, id, options, logo, sampler)
          previews[id] = await toJpegDataUrl(ctx, 0.82)
        }
        return previews
      }),
    )
  })
}
