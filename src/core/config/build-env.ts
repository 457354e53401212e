/**
 * Settings that are fixed when the client is built. The build replaces each `process.env.NAME` below by its
 * value; scripts that Node runs directly read the real environment.
 */
export const BUILD_ENV: Record<string, unknown> = {
  API_ORIGIN: process.env.API_ORIGIN,
  MAKER_DOMAIN: process.env.MAKER_DOMAIN,
  GTM_ORIGIN: process.env.GTM_ORIGIN,
  GTM_ID: process.env.GTM_ID,
  ANALYTICS_ID: process.env.ANALYTICS_ID,
  ADSENSE_ORIGIN: process.env.ADSENSE_ORIGIN,
  ADSENSE_CLIENT: process.env.ADSENSE_CLIENT,
  ADSENSE_SLOT: process.env.ADSENSE_SLOT,
  ADMOB_INTERSTITIAL_UNIT_ID: process.env.ADMOB_INTERSTITIAL_UNIT_ID,
  TRANSLATOR_URL: process.env.TRANSLATOR_URL,
  SPEED_BEACON_URL: process.env.SPEED_BEACON_URL,
  VISIT_BEACON_URL: process.env.VISIT_BEACON_URL,
  BUILDER_DOMAIN: process.env.BUILDER_DOMAIN,
}

export function readEnv(key: string): string {
  const value = BUILD_ENV[key]
  return typeof value === 'string' ? value.trim().replace(/\/+$/, '') : ''
}

/** Where every call goes. Empty: the page's own origin, which is the local service. */
export const API_ORIGIN = readEnv('API_ORIGIN')

/** Where the framework sends the operations' calls: `vite.config.ts` tells it. */
export const SERVER_FN_BASE = `${API_ORIGIN}/_serverFn/`

export function apiUrl(path: string): string {
  return API_ORIGIN + (path.startsWith('/') ? path : `/${path}`)
}
