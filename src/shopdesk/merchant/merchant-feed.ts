/** The shop's product cards as Google Shopping fetches them. */
export interface MerchantFeed {
  /** The feed's product links lead to the bio page, so that must be open. */
  bioReady: boolean
  merchantId: string
  /** Empty until an id was saved. */
  feedUrl: string
  /** The cards with a price and a photo. */
  products: number
}

export const MAX_MERCHANT_ID_LENGTH = 40
