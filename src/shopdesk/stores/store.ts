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
  /** How many products no other store would count. Only the local service says this. */
  countsAlone?: number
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

/** What the service says of one field. The form knows these sentences, and marks the field. */
export const FIELD_REFUSALS = {
  address: {
    field: 'shopUrl',
    tr: 'Mağazanın herkese açık https adresini yaz.',
    en: 'Enter the store’s public https address.',
  },
  sellerId: {
    field: 'shopUrl',
    tr: 'ID’yi satıcı panelinde göründüğü gibi yaz.',
    en: 'Enter the id as the seller panel shows it.',
  },
  key: {
    field: 'token',
    tr: 'Mağaza anahtarı kabul etmedi. Panelden yeniden kopyalayıp dene.',
    en: 'The store did not accept the key. Copy it from the panel again and retry.',
  },
} as const

/** So many of the newest cards stand beside the stores. A search finds the others. */
export const DESK_CARDS = 8

export interface DeskProductCard {
  id: string
  name: string
  priceTl: number | null
}

export interface ProductToWrite {
  title: string
  description: string
  /** The description is what the shopkeeper noted for the writer, and may hold what no customer is to read. */
  areNotes?: boolean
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
  /** Cards without the feed's price, which is not in lira. Only the local service says this, and the next three. */
  otherCurrency?: number
  /** Cards without a price, as the feed's is without VAT, whose rate it does not tell. */
  withoutVat?: number
  /** Cards without a price, as the feed says 0. */
  noPrice?: number
  /** Cards without a price, as their sizes differ in it. */
  severalPrices?: number
}

export const storeName = ({ label, shopUrl }: CommerceStore) => `${label} · ${shopUrl}`
