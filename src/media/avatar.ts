import { tryCreateCanvas, type CanvasContext } from './canvas.ts'
import { contrastRatio, rgbToHex, type Rgb } from './color.ts'
import { drawImageInRect } from './draw-photo.ts'
import { isGround, readEdge, type Edge } from './edge.ts'
import { fitToLongEdge } from './formats.ts'
import type { Picture } from './load-image.ts'
import { hasRealAlpha, type Pixels } from './pixels.ts'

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

const WHITE: Rgb = [255, 255, 255]
const DARK: Rgb = [28, 25, 23]
/** Against white: a cream has less contrast, a light orange has more. */
const SEEN_FROM = 1.5
/** Of a logo. A few thin letters on a white sticker are more, a stray pixel is less. */
const SEEN_SHARE = 0.005
/** The shadow under a letter is fainter. */
const SOLID_FROM = 200

/** Whether it has no ground of its own, and nothing to be seen on a white one. */
function isLostOnWhite(logo: Pixels): boolean {
  if (!hasRealAlpha(logo)) return false
  let [solid, seen] = [0, 0]
  for (let at = 0; at < logo.data.length; at += 4) {
    const [red = 0, green = 0, blue = 0, alpha = 0] = logo.data.subarray(at, at + 4)
    if (alpha < SOLID_FROM) continue
    solid++
    if (contrastRatio([red, green, blue], WHITE) >= SEEN_FROM) seen++
  }
  return seen < SEEN_SHARE * solid
}

/** A small copy of a logo, whose edge is plain or clear. Null for a photo, which fills its badge. */
function smallLogo(picture: Picture, edge: Edge | null): Pixels | null {
  const { width, height } = fitToLongEdge(picture.width, picture.height, PROBE_EDGE)
  const probe = edge?.isPlain ? tryCreateCanvas(width, height, { willReadFrequently: true }) : null
  probe?.drawImage(picture, 0, 0, width, height)
  return probe && probe.getImageData(0, 0, width, height)
}

/**
 * Fills the square. A logo that its round badge would cut is made smaller, and its ground goes on around it. One without
 * a ground stands on white, or on a dark one where it would be gone.
 */
export function drawAvatar(ctx: CanvasContext, picture: Picture): void {
  const side = ctx.canvas.width
  const edge = readEdge(picture)
  const logo = smallLogo(picture, edge)
  if (!logo || !edge) return drawImageInRect(ctx, picture, 0, 0, side, side)

  const ground = isLostOnWhite(logo) ? DARK : edge.color
  ctx.fillStyle = rgbToHex(ground)
  ctx.fillRect(0, 0, side, side)
  const reach =
    (reachOf(logo, ground) / Math.max(logo.width, logo.height)) * Math.max(picture.width, picture.height)
  const filling = side / Math.min(picture.width, picture.height)
  if (reach * filling <= side / 2) return drawImageInRect(ctx, picture, 0, 0, side, side)

  const zoom = (ROOM * side) / 2 / reach
  const [width, height] = [picture.width * zoom, picture.height * zoom]
  ctx.drawImage(picture, (side - width) / 2, (side - height) / 2, width, height)
}
