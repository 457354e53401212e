import { isRecord } from '#core/config/is-record.ts'

export const SHELF_FINDS_MAX = 20
export const SHELF_NAME_MAX = 80
const SMALLEST_SIDE = 0.02

/** In fractions of the photo, from its upper left corner. */
export interface ShelfBox {
  x: number
  y: number
  w: number
  h: number
}

export const WHOLE_PHOTO: ShelfBox = { x: 0, y: 0, w: 1, h: 1 }

export interface ShelfFind {
  name: string
  category: string
  color: string
  size: string
  /** The price of the shop's own card of this name. */
  suggestedPrice?: number | null
  /** From 0 to 1. An item that nobody has looked at has none. */
  confidence?: number
  box: ShelfBox
}

export interface ShelfItem extends ShelfFind {
  id: string
  /** The whole photo that `box` lies on. */
  shelfPhoto: string
  photo: string
  price: string
  /** Marked for merging. */
  pick: boolean
}

export type ShelfProduct = Pick<ShelfItem, 'name' | 'category' | 'color' | 'size' | 'price' | 'photo'>

const within = (value: number, most: number) => Math.min(Math.max(value, 0), most)
const rounded = (value: number) => Math.round(value * 1000) / 1000

function asNumber(value: unknown): number {
  if (typeof value === 'string' && value.trim()) return Number(value)
  return typeof value === 'number' ? value : NaN
}

/** The part of a box that lies on the photo; none where that is too small, or the value is no box. */
export function normalizeShelfBox(value: unknown): ShelfBox | undefined {
  if (!isRecord(value)) return undefined
  const given = { x: asNumber(value.x), y: asNumber(value.y), w: asNumber(value.w), h: asNumber(value.h) }
  if (!Object.values(given).every(Number.isFinite)) return undefined
  const [x, y] = [within(given.x, 1), within(given.y, 1)]
  const [w, h] = [within(given.w, 1 - x), within(given.h, 1 - y)]
  if (w < SMALLEST_SIDE || h < SMALLEST_SIDE) return undefined
  return { x: rounded(x), y: rounded(y), w: rounded(w), h: rounded(h) }
}

/** Wider on every side by a share of its own size, as far as the photo goes. */
export function withMargin({ x, y, w, h }: ShelfBox, share: number): ShelfBox {
  const [left, top] = [within(x - w * share, 1), within(y - h * share, 1)]
  return { x: left, y: top, w: within(x + w + w * share, 1) - left, h: within(y + h + h * share, 1) - top }
}

export function mergeShelfItems(a: ShelfItem, b: ShelfItem): ShelfItem {
  const [x, y] = [Math.min(a.box.x, b.box.x), Math.min(a.box.y, b.box.y)]
  const right = Math.max(a.box.x + a.box.w, b.box.x + b.box.w)
  const bottom = Math.max(a.box.y + a.box.h, b.box.y + b.box.h)
  return {
    ...a,
    box: normalizeShelfBox({ x, y, w: right - x, h: bottom - y }) ?? a.box,
    name: (a.name === b.name ? a.name : `${a.name} / ${b.name}`).slice(0, SHELF_NAME_MAX),
    category: a.category || b.category,
    color: a.color || b.color,
    size: a.size || b.size,
    price: a.price || b.price,
    confidence: a.confidence && b.confidence && Math.min(a.confidence, b.confidence),
    pick: false,
  }
}
