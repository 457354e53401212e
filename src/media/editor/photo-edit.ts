import type { Size } from '#media/formats.ts'
import { clamp } from '#media/geometry.ts'
import type { PhotoFilterId } from './photo-filters.ts'

export const EDITOR_TEXT_MAX = 120
export const WATERMARK_MAX = 40

/** Width by height; 0 keeps the photo's own. */
export const CROP_RATIOS = [
  { id: 'original', tr: 'Orijinal', en: 'Original', ratio: 0 },
  { id: 'square', tr: 'Kare 1:1', en: 'Square 1:1', ratio: 1 },
  { id: 'portrait', tr: 'Dikey 4:5', en: 'Portrait 4:5', ratio: 4 / 5 },
  { id: 'story', tr: 'Hikâye 9:16', en: 'Story 9:16', ratio: 9 / 16 },
  { id: 'landscape', tr: 'Yatay 1.91:1', en: 'Landscape 1.91:1', ratio: 1.91 },
] as const

export interface PhotoEdit {
  crop: (typeof CROP_RATIOS)[number]['id']
  zoom: number
  /** Where the crop lies, from -1 at the left edge to 1 at the right. */
  ox: number
  /** From -1 at the top edge to 1 at the bottom. */
  oy: number
  filter: PhotoFilterId
  text: string
  textPos: 'top' | 'center' | 'bottom'
  textDark: boolean
  /** A data URL, or empty. */
  logo: string
  logoCorner: 'tl' | 'tr' | 'bl' | 'br'
  /** As a share of the picture's width. */
  logoSize: number
  /** The watermark's text. */
  mark: string
}

export const NO_EDIT: PhotoEdit = {
  crop: 'original',
  zoom: 1,
  ox: 0,
  oy: 0,
  filter: 'none',
  text: '',
  textPos: 'bottom',
  textDark: false,
  logo: '',
  logoCorner: 'br',
  logoSize: 0.18,
  mark: '',
}

/** The part of the photo that a crop keeps, in whole pixels. */
export function cropRect(width: number, height: number, ratio: number, zoom = 1, ox = 0, oy = 0) {
  const closer = clamp(zoom, 1, 4)
  const w = (ratio > 0 ? Math.min(width, height * ratio) : width) / closer
  const h = (ratio > 0 ? Math.min(height, width / ratio) : height) / closer
  return {
    x: Math.round(((width - w) / 2) * (1 + clamp(ox, -1, 1))),
    y: Math.round(((height - h) / 2) * (1 + clamp(oy, -1, 1))),
    w: Math.round(w),
    h: Math.round(h),
  }
}

export function cropRectOf({ width, height }: Size, { crop, zoom, ox, oy }: PhotoEdit) {
  const ratio = CROP_RATIOS.find(({ id }) => id === crop)?.ratio ?? 0
  return cropRect(width, height, ratio, zoom, ox, oy)
}
