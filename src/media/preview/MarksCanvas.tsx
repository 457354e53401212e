/*
 * Paints the marks on a canvas that has the published picture's pixel size and is scaled by CSS to
 * the preview. The logo is loaded by a hook and arrives as a value of its own; a change of it or
 * of the drawn values clears the canvas and paints everything again.
 */
import { useEffectEvent, useLayoutEffect, useRef } from 'react'
import { drawMarks } from '#media/editor/draw-marks.ts'
import type { PhotoMarks } from '#media/editor/photo-edit.ts'
import type { Size } from '#media/formats.ts'
import type { Rect } from '#media/geometry.ts'
import { usePicture } from './use-picture.ts'

interface MarksCanvasProps {
  /** Of the published picture. */
  size: Size
  /** Where the layout leaves room. */
  opening: Rect
  marks: PhotoMarks
}

/** The editor's logo and words over the preview, drawn at once while somebody types. */
export function MarksCanvas({ size, opening, marks }: MarksCanvasProps) {
  const canvas = useRef<HTMLCanvasElement>(null)
  const logo = usePicture(marks.logo)
  const { text, textPos, textDark, logoCorner, logoSize, mark } = marks
  const { width, height } = size
  // Compared by content, so a new `marks` object with equal values paints nothing. The size
  // belongs in it because resizing a canvas empties it.
  const key = JSON.stringify([width, height, opening, text, textPos, textDark, logoCorner, logoSize, mark])

  const redraw = useEffectEvent(() => {
    const ctx = canvas.current?.getContext('2d')
    if (!ctx) return
    ctx.clearRect(0, 0, width, height)
    drawMarks(ctx, opening, logo, marks)
  })
  // A layout effect runs before the browser paints, so an emptied canvas is not seen.
  useLayoutEffect(() => redraw(), [key, logo])

  return (
    <canvas
      ref={canvas}
      width={width}
      height={height}
      className="pointer-events-none absolute inset-0 size-full object-contain"
    />
  )
}
