import type { StorePlatform } from './store-platforms.ts'

export const SKU_MAX = 100

/** A store that the shop has connected. */
export interface CommerceStore {
  id: string
  /** Its platform. */
  storeId: string
  label: string
  /** Its address, or the seller's id on a marketplace. */
  shopUrl: string
  create: boolean
  write: boolean
  stockSync: boolean
  importApi: boolean
}

export interface CommerceStoreList {
  stores: CommerceStore[]
  catalog?: StorePlatform[]
}

export interface StoreCredentials {
  storeId: string
  shopUrl: string
  token: string
  extra: string
}

/** So many of the newest cards stand beside the stores. */
export const DESK_CARDS = 8

export interface DeskProductCard {
  id: string
  name: string
  priceTl: number | null
}

export interface ProductToWrite {
  title: string
  description: string
  /** As it was typed. */
  price?: string
  stock?: number
  imageUrl?: string
}

export interface StockPrice extends Pick<ProductToWrite, 'price' | 'stock'> {
  connectionId: string
  sku: string
}

export interface StockPriceSent {
  ok: true
  /** The product's name in the store. Only the local service says this. */
  title?: string
}

export interface FeedSource {
  xml: string
  url: string
}

export interface FeedImport {
  saved: number
  /** Products that were left out for want of an image. */
  skipped: number
}

export const storeName = ({ label, shopUrl }: CommerceStore) => `${label} · ${shopUrl}`
