/*
 * Works out the addresses of outside scripts once, when the module loads. A setting comes first,
 * and a development host without one gets the sandbox's path.
 */
import { readEnv } from './build-env.ts'
import { isDevHost, MAKER_DOMAIN, originOf } from './hosts.ts'

// The scripts of other firms. An address is empty where there is neither a setting nor the sandbox's stand-in.

export const TAG_MANAGER_PATH = '/gtm.js'
export const AD_LIBRARY_PATH = '/pagead/js/adsbygoogle.js'
export const TRANSLATOR_PATH = '/translate/element.js'
export const SPEED_BEACON_PATH = '/beacons/speed.js'
export const VISIT_BEACON_PATH = '/beacons/visits.js'

const standIn = (path: string) => (isDevHost(MAKER_DOMAIN) ? originOf('sandbox') + path : '')
/**
 * The setting is an origin without a closing slash, as each path brings its own.
 */
const onHost = (setting: string, path: string) => (readEnv(setting) ? readEnv(setting) + path : standIn(path))

export const TAG_MANAGER_URL = onHost('GTM_ORIGIN', TAG_MANAGER_PATH)
export const AD_LIBRARY_URL = onHost('ADSENSE_ORIGIN', AD_LIBRARY_PATH)
export const TRANSLATOR_URL = readEnv('TRANSLATOR_URL') || standIn(TRANSLATOR_PATH)
/**
 * Empty addresses are dropped, so the list holds none, one or two.
 */
export const BEACON_URLS = [
  readEnv('SPEED_BEACON_URL') || standIn(SPEED_BEACON_PATH),
  readEnv('VISIT_BEACON_URL') || standIn(VISIT_BEACON_PATH),
].filter(Boolean)

/**
 * An id in lower case fails the pattern too and gives way to the fallback.
 */
export const TAG_MANAGER_ID = /^GTM-[A-Z\d]{4,12}$/.test(readEnv('GTM_ID'))
  ? readEnv('GTM_ID')
  : 'GTM-0000000'
