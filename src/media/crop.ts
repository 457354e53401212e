import type { Crop, Size } from './formats.ts'
import { clamp, finiteOr, type Rect } from './geometry.ts'

// A crop is relative to its frame, so it gives the same picture in a small preview and at full size.
// It may have been made for another frame: every drawing clamps it first.

export const DEFAULT_CROP: Readonly<Crop> = { x: 0, y: 0, scale: 1 }
export const MAX_CROP_SCALE = 4

/** A photo larger than the frame keeps covering it; a smaller one may slide inside but never leaves it. */
function holdShift(shift: number, drawn: number, frame: number): number {
  const limit = Math.abs(frame - drawn) / (2 * frame)
  // Adding 0 turns -0 into 0.
  return clamp(finiteOr(shift, 0), -limit, limit) + 0
}

export function clampCrop(
  crop: Crop,
  sourceWidth: number,
  sourceHeight: number,
  frameWidth: number,
  frameHeight: number,
): Crop {
  const scale = clamp(finiteOr(crop.scale, 1), 1, MAX_CROP_SCALE)
  if (!sourceWidth || !sourceHeight || !frameWidth || !frameHeight) return { x: 0, y: 0, scale }
  const zoom = Math.min(frameWidth / sourceWidth, frameHeight / sourceHeight) * scale
  return {
    x: holdShift(crop.x, sourceWidth * zoom, frameWidth),
    y: holdShift(crop.y, sourceHeight * zoom, frameHeight),
    scale,
  }
}

/** The centred crop that fills the frame, as far as the largest zoom allows. */
export function computeAutoCoverCrop(
  sourceWidth: number,
  sourceHeight: number,
  frameWidth: number,
  frameHeight: number,
): Crop {
  if (!sourceWidth || !sourceHeight || !frameWidth || !frameHeight) return DEFAULT_CROP
  const across = frameWidth / sourceWidth
  const down = frameHeight / sourceHeight
  return { x: 0, y: 0, scale: Math.min(Math.max(across, down) / Math.min(across, down), MAX_CROP_SCALE) }
}

/** The rectangle that the photo takes, in the frame's own units. */
export function placePhoto(source: Size, frame: Size, crop: Crop): Rect {
  const { x, y, scale } = clampCrop(crop, source.width, source.height, frame.width, frame.height)
  const zoom = Math.min(frame.width / source.width, frame.height / source.height) * scale
  const width = source.width * zoom
  const height = source.height * zoom
  return {
    x: (frame.width - width) / 2 + x * frame.width,
    y: (frame.height - height) / 2 + y * frame.height,
    width,
    height,
  }
}
