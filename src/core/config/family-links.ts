import { MAKER_SITE_ORIGIN, originOf, PRODUCT_ORIGIN, SHOP_DESK_ORIGIN } from './hosts.ts'

export const PRODUCT_TODAY_URL = `${PRODUCT_ORIGIN}/bugun`
export const SHOP_DESK_TODAY_URL = `${SHOP_DESK_ORIGIN}/bugun`
export const ADS_SIBLING_TODAY_URL = `${originOf('ads')}/bugun`
export const BRAND_SIBLING_URL = `${originOf('brand')}/`
export const SEARCH_SIBLING_URL = `${originOf('search')}/`
export const MAKER_HOME_URL = `${MAKER_SITE_ORIGIN}/`

/** A page of the server that hands the signed-in person on to Sonvel. */
export const ADS_HANDOFF_PATH = '/api/ads/handoff'
