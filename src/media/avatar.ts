import { tryCreateCanvas, type CanvasContext } from './canvas.ts'
import { rgbToHex, type Rgb } from './color.ts'
import { drawImageInRect } from './draw-photo.ts'
import { isGround, readEdge, type Edge } from './edge.ts'
import { fitToLongEdge } from './formats.ts'
import type { Picture } from './load-image.ts'
import type { Pixels } from './pixels.ts'

const PROBE_EDGE = 128
/** Of the badge's radius, so that no letter touches the ring. */
const ROOM = 0.94

/** How far anything but the ground reaches from the middle. */
export function reachOf({ data, width, height }: Pixels, ground: Rgb): number {
  let reach = 0
  for (let at = 0; at < width * height; at++) {
    if (isGround(data.subarray(4 * at, 4 * at + 4), ground)) continue
    const [x, y] = [at % width, Math.floor(at / width)]
    reach = Math.max(reach, Math.hypot(x + 0.5 - width / 2, y + 0.5 - height / 2))
  }
  return reach
}

/** The part of the picture's longer side that its logo needs in a round badge. Null for a photo, which fills it. */
function logoReach(picture: Picture, edge: Edge | null): number | null {
  const { width, height } = fitToLongEdge(picture.width, picture.height, PROBE_EDGE)
  const probe = edge?.isPlain ? tryCreateCanvas(width, height, { willReadFrequently: true }) : null
  if (!edge || !probe) return null
  probe.drawImage(picture, 0, 0, width, height)
  return reachOf(probe.getImageData(0, 0, width, height), edge.color) / Math.max(width, height)
}

/** Fills the square. A logo that its round badge would cut is made smaller, and its ground goes on around it. */
export function drawAvatar(ctx: CanvasContext, picture: Picture): void {
  const side = ctx.canvas.width
  const edge = readEdge(picture)
  const reach = logoReach(picture, edge) ?? 0
  const long = Math.max(picture.width, picture.height)
  const filling = side / Math.min(picture.width, picture.height)
  if (reach * long * filling <= side / 2) return drawImageInRect(ctx, picture, 0, 0, side, side)

  ctx.fillStyle = rgbToHex(edge!.color)
  ctx.fillRect(0, 0, side, side)
  const zoom = (ROOM * side) / 2 / (reach * long)
  const [width, height] = [picture.width * zoom, picture.height * zoom]
  ctx.drawImage(picture, (side - width) / 2, (side - height) / 2, width, height)
}
