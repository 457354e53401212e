/*
 * Reads the ad settings through an environment reader and derives from them the account id and the
 * script's address. `getAdConfig` reads anew on each call, while `AD_SCRIPT_URL` is worked out
 * once, when the module loads.
 */
import { readEnv } from '#core/config/build-env.ts'
import { AD_LIBRARY_URL } from '#core/config/outside-scripts.ts'

export const AD_SCRIPT_ID = 'pelora-adsense'

const BUILT_IN_CLIENT = 'ca-pub-0000000000000000'
const BUILT_IN_SLOT = '0000000000'

export interface AdConfig {
  adsenseClient: string
  adsenseSlot: string
  /** The phone app's unit; the page itself never shows an interstitial. */
  interstitialUnit: string
  hasWebDisplay: boolean
}

/**
 * An empty setting falls back like a missing one, because of `||`. The interstitial unit has no
 * fallback.
 */
export function getAdConfig(setting = readEnv): AdConfig {
  return {
    adsenseClient: setting('ADSENSE_CLIENT') || BUILT_IN_CLIENT,
    adsenseSlot: setting('ADSENSE_SLOT') || BUILT_IN_SLOT,
    interstitialUnit: setting('ADMOB_INTERSTITIAL_UNIT_ID'),
    hasWebDisplay: AD_LIBRARY_URL !== '',
  }
}

/** None while the built-in id stands, which is nobody's account. */
export function adNetworkAccountId({ adsenseClient } = getAdConfig()): string | undefined {
  if (!adsenseClient.startsWith('ca-pub-')) {
    throw new Error('AdSense publisher id is missing from project configuration.')
  }
  return adsenseClient === BUILT_IN_CLIENT ? undefined : adsenseClient
}

/**
 * An empty library address stays empty here, and the loaders then add no script.
 */
export const AD_SCRIPT_URL =
  AD_LIBRARY_URL && `${AD_LIBRARY_URL}?client=${encodeURIComponent(getAdConfig().adsenseClient)}`
