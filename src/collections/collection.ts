import { defineTexts } from '#core/config/locale.ts'
import type { Refused } from '#core/operations/answers.ts'

export interface CollectionSummary {
  id: string
  name: string
  count: number
  /** The cover; empty while no item has a picture. */
  thumb: string
}

export interface CollectionItem {
  id: string
  kind: 'post' | 'stock'
  /** A post's id, or a stock photo's `large`. */
  ref: string
  /** Of a stock photo only, and empty where it may not be kept. */
  thumb?: string
}

export interface NewItem extends Omit<CollectionItem, 'id'> {
  credit?: string
}

export interface PostThumb {
  thumb: string
  title: string
}

export type Creation = { ok: true; id: string } | Refused

export const COLLECTION_NAME_MAX = 40

export const COLLECTION_IDEAS = defineTexts({
  tr: [
    'Yeni ürünler',
    'Kampanya / indirim',
    'Müşteri yorumları',
    'Kamera arkası',
    'Sezon (Sonbahar)',
    'Özel günler',
  ],
  en: [
    'New products',
    'Sales & offers',
    'Customer reviews',
    'Behind the scenes',
    'Season (Autumn)',
    'Special days',
  ],
})
