import { changePixels, fillWhiteBehind, type AnyCanvas, type CanvasContext } from '#media/canvas.ts'
import { fitToLongEdge, type Size } from '#media/formats.ts'
import { withPicture, type Picture } from '#media/load-image.ts'
import { toJpeg, withCanvas } from '#media/render.ts'
import { cropRectOf, type PhotoChange } from './photo-edit.ts'
import { applyFilter } from './photo-filters.ts'

const EXPORT_EDGE = 2160
const EXPORT_QUALITY = 0.92

/** A crop is never enlarged. */
export function editedSize(photo: Size, edit: PhotoChange, maxEdge: number): Size {
  const { w, h } = cropRectOf(photo, edit)
  return fitToLongEdge(w, h, maxEdge)
}

/** Lends the photo as crop and filter make it. Words and logo come later, on the finished picture. */
export function withEditedPhoto<T>(
  photo: Picture,
  edit: PhotoChange,
  maxEdge: number,
  work: (ctx: CanvasContext) => T | Promise<T>,
): Promise<T> {
  return withCanvas({ ...editedSize(photo, edit, maxEdge), willReadFrequently: true }, (ctx) => {
    const { x, y, w, h } = cropRectOf(photo, edit)
    ctx.drawImage(photo, x, y, w, h, 0, 0, ctx.canvas.width, ctx.canvas.height)
    changePixels(ctx, (pixels) => applyFilter(pixels, edit.filter))
    return work(ctx)
  })
}

/** Lends the photo at an address, edited where an edit is given. */
export function withPhotoAt<T>(
  address: string,
  edit: PhotoChange | undefined,
  maxEdge: number,
  work: (photo: Picture | AnyCanvas) => T | Promise<T>,
): Promise<T> {
  return withPicture(address, (photo) =>
    edit ? withEditedPhoto(photo, edit, maxEdge, ({ canvas }) => work(canvas)) : work(photo),
  )
}

/** The edited photo at full size, as a JPEG. */
export function renderEditedPhoto({ address, edit }: { address: string; edit: PhotoChange }): Promise<Blob> {
  return withPicture(address, (photo) =>
    withEditedPhoto(photo, edit, EXPORT_EDGE, (ctx) => toJpeg(fillWhiteBehind(ctx), EXPORT_QUALITY)),
  )
}
