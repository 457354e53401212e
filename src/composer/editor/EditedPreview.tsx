import { useLayoutEffect, useRef, type CSSProperties } from 'react'
import { drawCrop, drawMarks, editedSize } from '#media/editor/draw-edit.ts'
import type { PhotoEdit } from '#media/editor/photo-edit.ts'
import { cssFilterOf } from '#media/editor/photo-filters.ts'
import type { Picture } from '#media/load-image.ts'

const PREVIEW_EDGE = 900

interface EditedPreviewProps {
  photo: Picture
  logo: Picture | null
  edit: PhotoEdit
}

/** The filter is a style of the lower layer, so that no pixel is computed while a slider moves. */
export function EditedPreview({ photo, logo, edit }: EditedPreviewProps) {
  const photoLayer = useRef<HTMLCanvasElement>(null)
  const marksLayer = useRef<HTMLCanvasElement>(null)
  const size = editedSize(photo, edit, PREVIEW_EDGE)

  useLayoutEffect(() => {
    const [below, above] = [photoLayer, marksLayer].map((layer) => layer.current?.getContext('2d'))
    if (!below || !above) return
    for (const ctx of [below, above]) ctx.clearRect(0, 0, ctx.canvas.width, ctx.canvas.height)
    drawCrop(below, photo, edit)
    drawMarks(above, logo, edit)
  }, [photo, logo, edit])

  return (
    <div
      aria-hidden
      className="ui-photo editor-preview"
      style={{ '--ratio': size.width / size.height } as CSSProperties}
    >
      <canvas ref={photoLayer} {...size} style={{ filter: cssFilterOf(edit.filter) }} />
      <canvas ref={marksLayer} {...size} />
    </div>
  )
}
