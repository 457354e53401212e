import { tryCreateCanvas, type AnyCanvas, type CanvasContext } from './canvas.ts'
import { placePhoto } from './crop.ts'
import { plainGroundOf, readEdge } from './edge.ts'
import type { Crop } from './formats.ts'
import type { Picture } from './load-image.ts'

const BACKDROP_WIDTH = 24

type Drawable = Picture | AnyCanvas

export function drawCroppedPhoto(
  ctx: CanvasContext,
  photo: Drawable,
  width: number,
  height: number,
  crop: Crop,
) {
  const place = placePhoto(photo, { width, height }, crop)
  ctx.imageSmoothingEnabled = true
  ctx.imageSmoothingQuality = 'high'
  ctx.drawImage(photo, place.x, place.y, place.width, place.height)
}

/** Covers the rectangle with the middle of the picture. */
export function drawImageInRect(
  ctx: CanvasContext,
  picture: Drawable,
  x: number,
  y: number,
  width: number,
  height: number,
) {
  const zoom = Math.max(width / picture.width, height / picture.height)
  const cutWidth = width / zoom
  const cutHeight = height / zoom
  const cutX = (picture.width - cutWidth) / 2
  const cutY = (picture.height - cutHeight) / 2
  ctx.drawImage(picture, cutX, cutY, cutWidth, cutHeight, x, y, width, height)
}

/**
 * Fills the frame with the ground that is given. Without one it is white behind a cut-out, the colour of a plain wall, or
 * else a dimmed blur of the photo: a tiny copy, enlarged.
 */
function drawBackdrop(ctx: CanvasContext, photo: Drawable, width: number, height: number, ground?: string) {
  const fill = (color: string) => {
    ctx.fillStyle = color
    ctx.fillRect(0, 0, width, height)
  }
  if (ground) return fill(ground)
  const tinyHeight = Math.max(8, Math.round((BACKDROP_WIDTH * height) / width))
  const tiny = tryCreateCanvas(BACKDROP_WIDTH, tinyHeight)
  if (!tiny) return fill('#f2f2f7')

  drawImageInRect(tiny, photo, 0, 0, BACKDROP_WIDTH, tinyHeight)
  fill('#fff')
  // A cut-out's own blur would show through as a smear around it.
  const { data } = tiny.getImageData(0, 0, BACKDROP_WIDTH, tinyHeight)
  if (data.some((value, index) => index % 4 === 3 && value === 0)) return
  const plainGround = plainGroundOf(readEdge(photo))
  if (plainGround) return fill(plainGround)
  ctx.imageSmoothingEnabled = true
  ctx.imageSmoothingQuality = 'high'
  ctx.drawImage(tiny.canvas, 0, 0, width, height)
  fill('rgba(0,0,0,0.12)')
}

/** The photo as a post shows it: placed by the crop, with the ground, or else the backdrop, wherever it leaves room. */
export function drawFramedPhoto(
  ctx: CanvasContext,
  photo: Drawable,
  width: number,
  height: number,
  crop: Crop,
  ground?: string,
) {
  drawBackdrop(ctx, photo, width, height, ground)
  drawCroppedPhoto(ctx, photo, width, height, crop)
}
