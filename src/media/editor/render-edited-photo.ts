import { fillWhiteBehind } from '#media/canvas.ts'
import { loadPicture, releasePicture, withPicture } from '#media/load-image.ts'
import { toJpeg, withCanvas } from '#media/render.ts'
import { drawMarks, editedSize } from './draw-edit.ts'
import { cropRectOf, type PhotoEdit } from './photo-edit.ts'
import { applyFilter } from './photo-filters.ts'

const EXPORT_EDGE = 2160
const EXPORT_QUALITY = 0.92

/** The edited photo at full size, as a JPEG. A logo that cannot be read is left out. */
export function renderEditedPhoto({ address, edit }: { address: string; edit: PhotoEdit }): Promise<Blob> {
  return withPicture(address, (photo) =>
    withCanvas({ ...editedSize(photo, edit, EXPORT_EDGE), willReadFrequently: true }, async (ctx) => {
      const { x, y, w, h } = cropRectOf(photo, edit)
      ctx.drawImage(photo, x, y, w, h, 0, 0, ctx.canvas.width, ctx.canvas.height)
      const pixels = ctx.getImageData(0, 0, ctx.canvas.width, ctx.canvas.height)
      applyFilter(pixels, edit.filter)
      ctx.putImageData(pixels, 0, 0)
      const logo = edit.logo ? await loadPicture(edit.logo).catch(() => null) : null
      drawMarks(ctx, logo, edit)
      releasePicture(logo)
      return toJpeg(fillWhiteBehind(ctx), EXPORT_QUALITY)
    }),
  )
}
