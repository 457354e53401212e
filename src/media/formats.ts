import { clamp, type Rect } from './geometry.ts'

/** What a photo field accepts. */
export const IMAGE_ACCEPT =
  'image/*,.jpg,.jpeg,.jfif,.png,.webp,.gif,.tif,.tiff,.heic,.heif,.avif,.bmp,.dng,.cr2,.cr3,.nef,.arw,.orf,.rw2,.raf,.srw,.pef'
export const IMAGE_ACCEPT_TYPES = IMAGE_ACCEPT

export type ImageFormatKind =
  | 'jpeg'
  | 'png'
  | 'webp'
  | 'gif'
  | 'bmp'
  | 'avif'
  | 'heic'
  | 'tiff'
  | 'raw'
  | 'unknown'

export interface Size {
  width: number
  height: number
}

/** In the order in which they are shown. */
export const INSTAGRAM_FORMAT_KEYS = ['portrait', 'square', 'landscape', 'story'] as const
export type InstagramFormatKey = (typeof INSTAGRAM_FORMAT_KEYS)[number]

export interface InstagramFormat extends Size {
  ratio: string
  tr: string
  en: string
}

export const INSTAGRAM_FORMATS: Record<InstagramFormatKey, InstagramFormat> = {
  portrait: { width: 1080, height: 1350, ratio: '4:5', tr: 'Dikey gönderi', en: 'Portrait post' },
  square: { width: 1080, height: 1080, ratio: '1:1', tr: 'Kare', en: 'Square' },
  landscape: { width: 1080, height: 566, ratio: '1.91:1', tr: 'Yatay gönderi', en: 'Landscape post' },
  story: { width: 1080, height: 1920, ratio: '9:16', tr: 'Hikaye', en: 'Story' },
}

export function isInstagramFormat(value: unknown): value is InstagramFormatKey {
  return INSTAGRAM_FORMAT_KEYS.some((key) => key === value)
}

/** Where the product sits: top-left corner and size, as fractions of the picture. */
export interface FocusBox {
  x: number
  y: number
  w: number
  h: number
}

export const DEFAULT_FOCUS_BOX: FocusBox = { x: 0.2, y: 0.2, w: 0.6, h: 0.6 }
/** For a picture of which nothing may be cut off. */
export const WHOLE_PHOTO: FocusBox = { x: 0, y: 0, w: 1, h: 1 }

/**
 * Of its own canvas, for a product without background, at most. A post needs the room around it to bring the product clear
 * of any layout.
 */
export const PRODUCT_SHARE = 0.42

export interface FormatPick {
  format: InstagramFormatKey
  /** `pad`: a cut would lose part of the product, so the photo is better fitted onto a backdrop. */
  mode: 'crop' | 'pad'
}

/** A photo fitted into its frame, then zoomed by `scale` and shifted by fractions of the frame. */
export interface Crop {
  x: number
  y: number
  scale: number
}

export const MAX_UPLOAD_BYTES = 8 * 1024 * 1024
/** Whoever looks at a picture holds four bytes for each, however small its file is. */
export const MAX_PICTURE_PIXELS = 16_000_000
export const X_IMAGE_MAX_BYTES = 5 * 1024 * 1024
const JPEG_QUALITY_LADDER = [0.95, 0.93, 0.9, 0.87, 0.84, 0.8, 0.76, 0.72, 0.66, 0.6] as const

/** A pixel with less alpha than this counts as transparent. */
export const OPAQUE_FROM = 250

const MASTER_LONG_EDGE = 2560
const WHOLE_FOCUS = 0.97
const WORTH_ANOTHER_FORMAT = 0.05
const FOCUS_MARGIN = 1.06
const MAX_ZOOM = 4

const OTHER_FORMATS: Record<InstagramFormatKey, InstagramFormatKey[]> = {
  story: ['portrait'],
  portrait: ['square', 'story'],
  square: ['portrait', 'landscape'],
  landscape: ['square'],
}

function naturalInstagramFormat(width: number, height: number): InstagramFormatKey {
  if (!width || !height) return 'portrait'
  const ratio = width / height
  if (ratio <= 0.6) return 'story'
  if (ratio < 1) return 'portrait'
  return ratio < 1.3 ? 'square' : 'landscape'
}

/** The share of the focus box that can stay visible when the photo covers the frame. */
function focusCoverage(
  srcWidth: number,
  srcHeight: number,
  frameWidth: number,
  frameHeight: number,
  focus: FocusBox,
): number {
  if (!srcWidth || !srcHeight) return 0
  const cover = Math.max(frameWidth / srcWidth, frameHeight / srcHeight)
  const kept = (visible: number, extent: number) => Math.min(1, visible / Math.max(extent, 1e-6))
  return kept(frameWidth / cover / srcWidth, focus.w) * kept(frameHeight / cover / srcHeight, focus.h)
}

/** The photo's natural format, unless a neighbouring one shows clearly more of the product. */
export function pickInstagramFormat(width: number, height: number, focus = DEFAULT_FOCUS_BOX): FormatPick {
  const coverage = (key: InstagramFormatKey) =>
    focusCoverage(width, height, INSTAGRAM_FORMATS[key].width, INSTAGRAM_FORMATS[key].height, focus)

  const natural = naturalInstagramFormat(width, height)
  const format = OTHER_FORMATS[natural].reduce(
    (best, other) => (coverage(other) > coverage(best) + WORTH_ANOTHER_FORMAT ? other : best),
    natural,
  )
  return { format, mode: coverage(format) >= WHOLE_FOCUS ? 'crop' : 'pad' }
}

/**
 * Zooms in on the product until it or the photo fills the frame; with `cover`, the photo always does. Where something
 * will lie over the photo from edge to edge, `free` is the rest of the frame: the photo fills that alone.
 */
export function placeFocusCrop(
  srcWidth: number,
  srcHeight: number,
  frameWidth: number,
  frameHeight: number,
  focus = DEFAULT_FOCUS_BOX,
  cover = false,
  free: Rect = { x: 0, y: 0, width: frameWidth, height: frameHeight },
): Crop {
  if (!srcWidth || !srcHeight || !frameWidth || !frameHeight) return { x: 0, y: 0, scale: 1 }
  const fit = Math.min(frameWidth / srcWidth, frameHeight / srcHeight)
  const coverZoom = clamp(Math.max(free.width / srcWidth, free.height / srcHeight) / fit, 1, MAX_ZOOM)
  const focusZoom = Math.min(
    frameWidth / (srcWidth * fit * Math.min(1, focus.w * FOCUS_MARGIN)),
    frameHeight / (srcHeight * fit * Math.min(1, focus.h * FOCUS_MARGIN)),
  )
  const zoom = cover ? coverZoom : Math.max(1, Math.min(coverZoom, focusZoom))
  const [centreX, centreY] = [focus.x + focus.w / 2, focus.y + focus.h / 2]
  return {
    x: centringShift(centreX, srcWidth * fit * zoom, frameWidth, free.x, free.width),
    y: centringShift(centreY, srcHeight * fit * zoom, frameHeight, free.y, free.height),
    scale: fourDecimals(zoom),
  }
}

/**
 * Brings `centre` as near to the middle of the free part as it gets without opening an empty band there. A photo too
 * small for that leaves the band beside what covers the frame.
 */
function centringShift(centre: number, drawn: number, frame: number, free: number, length: number): number {
  const shiftTo = (start: number) => fourDecimals((start + drawn / 2) / frame - 0.5)
  const covered = frame - length
  if (drawn < length) return shiftTo(free + (length - drawn) * (covered ? free / covered : 0.5))

  const first = Math.max(free + length, Math.min(frame, drawn)) - drawn
  const last = Math.min(free, Math.max(0, frame - drawn))
  return shiftTo(clamp(free + length / 2 - centre * drawn, first, last))
}

// `|| 0` turns -0 into 0, so that equal crops compare equal.
const fourDecimals = (value: number) => Math.round(value * 10_000) / 10_000 || 0

/** The best quality that fits. When none does, the lowest one comes back although it is too large. */
export async function encodeUnderSize(
  encode: (quality: number) => Blob | Promise<Blob>,
  maxBytes: number,
): Promise<{ blob: Blob; quality: number }> {
  const [best, ...lower] = JPEG_QUALITY_LADDER
  let result = { blob: await encode(best), quality: best as number }
  for (const quality of lower) {
    if (result.blob.size <= maxBytes) break
    result = { blob: await encode(quality), quality }
  }
  return result
}

/** Scaled down to the long edge, never up; each side is at least 1. */
export function fitToLongEdge(width: number, height: number, longEdge: number): Size {
  const ratio = Math.min(1, longEdge / Math.max(width, height))
  return { width: Math.max(1, Math.round(width * ratio)), height: Math.max(1, Math.round(height * ratio)) }
}

/** Like `fitToLongEdge`, but a picture without an area stays without one. */
export function fitWithin(width: number, height: number, longEdge = MASTER_LONG_EDGE): Size {
  return width && height ? fitToLongEdge(width, height, longEdge) : { width: 0, height: 0 }
}

/** The widths on the way down: a browser scales cleanly only by a factor of two at a time. */
export function halvingSteps(srcWidth: number, targetWidth: number): number[] {
  if (srcWidth / 2 <= targetWidth || srcWidth <= 1) return [targetWidth]
  const half = Math.round(srcWidth / 2)
  return [half, ...halvingSteps(half, targetWidth)]
}
