import { DEFAULT_FOCUS_BOX, type FocusBox, type Size } from '#media/formats.ts'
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

/** What changes the photo itself. */
export type PhotoChange = Pick<PhotoEdit, 'crop' | 'zoom' | 'ox' | 'oy' | 'filter'>

/** What stands on the finished picture, clear of the layout. */
export type PhotoMarks = Pick<
  PhotoEdit,
  'text' | 'textPos' | 'textDark' | 'logo' | 'logoCorner' | 'logoSize' | 'mark'
>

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

export function changeOf({ crop, zoom, ox, oy, filter }: PhotoEdit): PhotoChange {
  return { crop, zoom, ox, oy, filter }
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

export function cropRectOf({ width, height }: Size, { crop, zoom, ox, oy }: PhotoChange) {
  const ratio = CROP_RATIOS.find(({ id }) => id === crop)?.ratio ?? 0
  return cropRect(width, height, ratio, zoom, ox, oy)
}

/** Where a box of the photo lies in what the crop keeps of it. */
export function boxInCrop(box: FocusBox, photo: Size, edit: PhotoChange): FocusBox {
  const kept = cropRectOf(photo, edit)
  const across = (at: number) => clamp((at * photo.width - kept.x) / kept.w, 0, 1)
  const down = (at: number) => clamp((at * photo.height - kept.y) / kept.h, 0, 1)
  const [x, y] = [across(box.x), down(box.y)]
  const [w, h] = [across(box.x + box.w) - x, down(box.y + box.h) - y]
  return w && h ? { x, y, w, h } : DEFAULT_FOCUS_BOX
}
