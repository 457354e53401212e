import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { cx } from '#core/ui/cx.ts'
import { DEFAULT_CROP } from '#media/crop.ts'
import type { PhotoChange, PhotoMarks } from '#media/editor/photo-edit.ts'
import { INSTAGRAM_FORMATS, type Crop, type Size } from '#media/formats.ts'
import type { Rect } from '#media/geometry.ts'
import { isTemplateAutoColor, type BrandTemplateOptions } from '#media/templates/catalog.ts'
import { runMediaJob } from '#media/worker/client.ts'
import { whenSettled } from '#media/worker/when-settled.ts'
import { MarksCanvas } from './MarksCanvas.tsx'

/** The settings may hold ids up to here; those beyond the catalogue are drawn as the first layout. */
const MAX_STORED_LAYOUT_ID = 40

interface TemplateOverlayCanvasProps {
  layoutId: number | null | undefined
  companyData?: BrandTemplateOptions
  logoUrl?: string | null
  className?: string
  /** The size of the published picture. */
  size?: Size | null
  /** The photo before framing, and its crop: the colours depend on what lies beneath. */
  photoSrc?: string | null
  crop?: Crop | null
  /** What the editor is about to make of that photo. */
  photoEdit?: PhotoChange
  /** The colour that a finished design stands on. */
  ground?: string
  /** The business's own overlay, shown where there is no layout. */
  templateDataUrl?: string | null
  /** The editor's logo and words, which stand clear of the layout. */
  marks?: PhotoMarks | null
  /** How long the inputs must rest before the layout is drawn again. */
  restMs?: number
}

/** The brand layout, live over the preview. It is drawn in the worker, so the photo moves freely beneath it. */
export function TemplateOverlayCanvas(props: TemplateOverlayCanvasProps) {
  const { layoutId, companyData = {}, logoUrl, className, photoEdit, marks, restMs } = props
  const canvas = useRef<HTMLCanvasElement>(null)
  const [opening, setOpening] = useState<Rect | null>(null)
  const { width, height } = props.size ?? INSTAGRAM_FORMATS.portrait
  const { businessName, phone, address, lineColor, bandColor, textColor } = companyData
  const autoColor = isTemplateAutoColor(companyData)
  const shownId = layoutId && layoutId >= 1 && layoutId <= MAX_STORED_LAYOUT_ID ? layoutId : null
  const templateDataUrl = shownId ? null : props.templateDataUrl
  const hasOverlay = Boolean(shownId ?? templateDataUrl)
  const src = shownId && props.photoSrc

  const request = {
    width,
    height,
    layoutId: shownId,
    options: { businessName, phone, address, lineColor, bandColor, textColor, autoColor },
    photo: src ? { src, crop: props.crop ?? DEFAULT_CROP, edit: photoEdit, ground: props.ground } : undefined,
  }
  const key = JSON.stringify(request)
  const draw = useEffectEvent(() =>
    whenSettled(async (isCurrent) => {
      const drawn = await runMediaJob('drawLiveOverlay', { ...request, logoUrl, templateDataUrl })
      if (isCurrent()) {
        canvas.current?.getContext('bitmaprenderer')?.transferFromImageBitmap(drawn.overlay)
        setOpening(drawn.opening)
      }
      drawn.overlay.close()
    }, restMs),
  )
  useEffect(() => (hasOverlay ? draw() : undefined), [hasOverlay, key, logoUrl, templateDataUrl])

  // Until the layout is there, words have the whole picture: nobody types blindly.
  const free = (hasOverlay && opening) || { x: 0, y: 0, width, height }
  return (
    <>
      {hasOverlay && (
        <canvas
          ref={canvas}
          width={width}
          height={height}
          className={cx('pointer-events-none absolute inset-0 size-full object-contain', className)}
        />
      )}
      {marks && <MarksCanvas size={{ width, height }} opening={free} marks={marks} />}
    </>
  )
}
