import { parseAddress } from '#core/config/safe-href.ts'

type StockProvider = 'pexels' | 'pixabay'

export interface StockPhoto {
  id: string
  thumb: string
  /** An address or a reference, loaded through the image proxy only. */
  large: string
  alt: string
  /** The photo's page at the provider. */
  link: string
  credit: string
  provider: StockProvider
}

export interface StockAccess {
  configured: boolean
  provider: StockProvider
  /** English search words for the occasion. */
  suggestions: string[]
  /** The photos are the sandbox's own, so no provider is credited. */
  sample?: boolean
}

export interface StockSearchResult {
  /** Anything but `error` is a success. */
  status: string
  photos: StockPhoto[]
}

export const STOCK_QUERY_MAX = 60
export const STOCK_OCCASION_MAX = 30
export const STOCK_IMAGE_ROUTE = '/api/stock-image'
export const PEXELS_IMAGE_HOST = 'images.pexels.com'

export const proxyAddress = (photo: string) => `${STOCK_IMAGE_ROUTE}?u=${encodeURIComponent(photo)}`

export function isStockPhotoUrl(value: unknown): value is string {
  if (typeof value !== 'string') return false
  if (/^pixabay:\d{1,12}$/.test(value)) return true
  const url = parseAddress(value)
  if (url?.protocol !== 'https:') return false
  if (url.host === 'pixabay.com') return url.pathname.startsWith('/get/')
  return url.host === PEXELS_IMAGE_HOST || url.host === 'cdn.pixabay.com'
}

/** Pixabay's thumbnails may be shown among search results only. */
export const thumbToKeep = ({ provider, thumb }: StockPhoto) => (provider === 'pixabay' ? '' : thumb)

/** A special day's key, from whatever a link gave. */
export const occasionKey = (text: string) => text.replace(/[^a-z0-9-]/g, '').slice(0, STOCK_OCCASION_MAX)
