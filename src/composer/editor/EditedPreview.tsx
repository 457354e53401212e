import { useEffectEvent, useLayoutEffect, useRef, type CSSProperties } from 'react'
import { drawMarks, editedSize } from '#media/editor/draw-edit.ts'
import { cropRectOf, type PhotoEdit } from '#media/editor/photo-edit.ts'
import { cssFilterOf } from '#media/editor/photo-filters.ts'
import type { Size } from '#media/formats.ts'
import type { Picture } from '#media/load-image.ts'

const PREVIEW_EDGE = 900

interface EditedPreviewProps {
  /** The photo, or a smaller copy of it. */
  src: string
  photo: Size
  logo: Picture | null
  edit: PhotoEdit
}

/** Crop and filter are styles of the photo, so that nothing is drawn while their sliders move. */
export function EditedPreview({ src, photo, logo, edit }: EditedPreviewProps) {
  const marksLayer = useRef<HTMLCanvasElement>(null)
  const size = editedSize(photo, { ...edit, zoom: 1 }, PREVIEW_EDGE)
  const marksKey = JSON.stringify({ ...edit, zoom: 1, ox: 0, oy: 0, logo: '' })

  const redraw = useEffectEvent(() => {
    const ctx = marksLayer.current?.getContext('2d')
    if (!ctx) return
    ctx.clearRect(0, 0, size.width, size.height)
    drawMarks(ctx, logo, edit)
  })
  useLayoutEffect(() => redraw(), [marksKey, logo])

  const { x, y, w, h } = cropRectOf(photo, edit)
  const transform = `translate(${(-100 * x) / w}%, ${(-100 * y) / h}%) scale(${photo.width / w}, ${photo.height / h})`
  return (
    <div
      aria-hidden
      className="ui-photo editor-preview"
      style={{ '--ratio': size.width / size.height } as CSSProperties}
    >
      <img src={src} alt="" draggable={false} style={{ transform, filter: cssFilterOf(edit.filter) }} />
      <canvas ref={marksLayer} {...size} />
    </div>
  )
}
