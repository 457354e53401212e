/*
 * Decides which addresses a sign-in may lead to. An id is first narrowed to a branded provider,
 * whose list of hosts then bounds its address. Google has no list here: its address is searched
 * for the place it would send the person back to.
 */
import { HOSTS, hostName, isDevHost, MAKER_DOMAIN } from '#core/config/hosts.ts'
import { parseAddress } from '#core/config/safe-href.ts'

/** Where each branded provider's sign-in page may be. */
export const PROVIDER_SIGN_IN_HOSTS = {
  apple: ['appleid.apple.com'],
  microsoft: ['login.microsoftonline.com'],
  facebook: ['facebook.com', 'www.facebook.com', 'm.facebook.com'],
  twitter: ['x.com', 'twitter.com'],
}

export type BrandedProvider = keyof typeof PROVIDER_SIGN_IN_HOSTS

const VERIFIED_URL_PROVIDERS = Object.keys(PROVIDER_SIGN_IN_HOSTS) as BrandedProvider[]

export const GOOGLE_PROVIDER_ID = 'duda-google'

export function isBrandedProvider(id: unknown): id is BrandedProvider {
  return VERIFIED_URL_PROVIDERS.some((provider) => provider === id)
}

export function isAllowedProviderUrl(provider: BrandedProvider, address: string): boolean {
  const url = parseAddress(address)
  if (!url) return false
  // Comes before the rule below, which would refuse the sandbox over plain http.
  if (isDevHost(MAKER_DOMAIN) && url.hostname === HOSTS.sandbox) return /^https?:$/.test(url.protocol)
  // Whole host names are compared, so facebook.com.evil.example is refused though it begins with a
  // listed name.
  return url.protocol === 'https:' && PROVIDER_SIGN_IN_HOSTS[provider].includes(url.hostname)
}

/** True when Google would send the person back to a development machine that is not this page's. */
export function returnsToAnotherMachine(address: string, pageHost: string): boolean {
  const wayBack = parseAddress(parseAddress(address)?.searchParams.get('redirect_uri') ?? '')
  // The port counts too: for a page at localhost:8080, a way back to localhost:3000 is another
  // machine.
  return !!wayBack && /^(localhost|127\.0\.0\.1)/.test(hostName(wayBack.host)) && wayBack.host !== pageHost
}
