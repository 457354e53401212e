import { useEffect, useRef } from 'react'
import { cx } from '#core/ui/cx.ts'
import { DEFAULT_CROP } from '#media/crop.ts'
import { INSTAGRAM_FORMATS, type Crop, type Size } from '#media/formats.ts'
import { isTemplateAutoColor, type BrandTemplateOptions } from '#media/templates/catalog.ts'
import { runMediaJob } from '#media/worker/client.ts'
import { whenSettled } from '#media/worker/when-settled.ts'

/** The settings may hold ids up to here; those beyond the catalogue are drawn as the first layout. */
const MAX_STORED_LAYOUT_ID = 40

interface TemplateOverlayCanvasProps {
  layoutId: number | null | undefined
  companyData?: BrandTemplateOptions
  logoUrl?: string | null
  className?: string
  /** The size of the published picture. */
  size?: Size | null
  /** The photo before framing, and its crop: automatic colours are taken from them. */
  photoSrc?: string | null
  crop?: Crop | null
  /** How long the inputs must rest before the layout is drawn again. */
  restMs?: number
}

/** The brand layout, live over the preview. It is drawn in the worker, so the photo moves freely beneath it. */
export function TemplateOverlayCanvas(props: TemplateOverlayCanvasProps) {
  const { layoutId, companyData = {}, logoUrl, className, restMs } = props
  const canvas = useRef<HTMLCanvasElement>(null)
  const { width, height } = props.size ?? INSTAGRAM_FORMATS.portrait
  const { businessName, phone, address, lineColor, bandColor, textColor } = companyData
  const autoColor = isTemplateAutoColor(companyData)
  // With given colours the photo plays no part, and moving it draws nothing.
  const photoSrc = autoColor ? props.photoSrc : null
  const { x, y, scale } = (photoSrc && props.crop) || DEFAULT_CROP
  const shownId = layoutId && layoutId >= 1 && layoutId <= MAX_STORED_LAYOUT_ID ? layoutId : null

  useEffect(() => {
    if (!shownId) return
    return whenSettled(async (isCurrent) => {
      const overlay = await runMediaJob('drawLiveOverlay', {
        width,
        height,
        layoutId: shownId,
        options: { businessName, phone, address, lineColor, bandColor, textColor, autoColor },
        logoUrl,
        photo: photoSrc ? { src: photoSrc, crop: { x, y, scale } } : undefined,
      })
      if (isCurrent()) canvas.current?.getContext('bitmaprenderer')?.transferFromImageBitmap(overlay)
      overlay.close()
    }, restMs)
  }, [
    shownId,
    width,
    height,
    businessName,
    phone,
    address,
    lineColor,
    bandColor,
    textColor,
    autoColor,
    logoUrl,
    photoSrc,
    x,
    y,
    scale,
    restMs,
  ])

  if (!shownId) return null
  return (
    <canvas
      ref={canvas}
      width={width}
      height={height}
      className={cx('pointer-events-none absolute inset-0 size-full object-contain', className)}
    />
  )
}
