import { readEnv } from './build-env.ts'

/** Every host of the family lies at or below this name. */
export const MAKER_DOMAIN = readEnv('MAKER_DOMAIN').toLowerCase() || 'dovrel.localhost'

/** The family's sites. `ads`, `brand` and `search` are the sister products Sonvel, Lodran and Mirsel. */
export const HOSTS = {
  maker: MAKER_DOMAIN,
  pelora: `pelora.${MAKER_DOMAIN}`,
  tarvik: `ardena.${MAKER_DOMAIN}`,
  admin: `admin.${MAKER_DOMAIN}`,
  ads: `ads.${MAKER_DOMAIN}`,
  brand: `lodran.${MAKER_DOMAIN}`,
  search: `mirsel.${MAKER_DOMAIN}`,
  /** Plays the outside world (sign-in providers, social platforms) on development hosts. */
  sandbox: `sandbox.${MAKER_DOMAIN}`,
} as const

export type FamilySite = keyof typeof HOSTS

export const CONTACT_EMAIL = `destek@${MAKER_DOMAIN}`

export const SHOP_DESK_HOSTS = [HOSTS.tarvik, `www.${HOSTS.tarvik}`, 'ardena.localhost']
export const SHOP_DESK_PREVIEW_HOST_PREFIX = 'ardena-'
export const PREVIEW_HOST_SUFFIX = `.preview.${MAKER_DOMAIN}`
/** The builder platform's live previews. */
export const LIVE_PREVIEW_HOST_SUFFIX = `.live${PREVIEW_HOST_SUFFIX}`

/** A host as it is compared: lower case, without its port. */
export function hostName(host: string | null | undefined): string {
  return (host ?? '').toLowerCase().split(':')[0] ?? ''
}

export function isFamilyHost(host: string): boolean {
  const name = hostName(host)
  return name === MAKER_DOMAIN || name.endsWith(`.${MAKER_DOMAIN}`)
}

export function isDevHost(host: string | null | undefined): boolean {
  const name = hostName(host)
  return (
    name === 'localhost' ||
    name === '127.0.0.1' ||
    name.endsWith('.localhost') ||
    name.endsWith(PREVIEW_HOST_SUFFIX)
  )
}

/** On a development machine all hosts share the scheme and port of the one server that answers them. */
function ownSchemeAndPort(): { protocol: string; port: string } {
  if (!isDevHost(MAKER_DOMAIN)) return { protocol: 'https:', port: '' }
  if (typeof location !== 'undefined') return location
  return new URL(process.env.LOCAL_ADDRESS ?? 'http://localhost:3000')
}

/** The origin at which a site can be opened from here: for links, redirects and calls. */
export function originOf(site: FamilySite): string {
  const { protocol, port } = ownSchemeAndPort()
  return `${protocol}//${HOSTS[site]}${port ? `:${port}` : ''}`
}

/** The origin under which a site is known: for canonical links, social tags and structured data. */
export function publicOriginOf(site: FamilySite): string {
  return `https://${HOSTS[site]}`
}

/** On development hosts it is the sandbox, since a sample shop's user name may be a real person's. */
export function instagramProfileOrigin(): string {
  return isDevHost(MAKER_DOMAIN) ? originOf('sandbox') : 'https://www.instagram.com'
}

export const PRODUCT_ORIGIN = originOf('pelora')
export const SHOP_DESK_ORIGIN = originOf('tarvik')
export const ADMIN_CONSOLE_ORIGIN = originOf('admin')

/** The maker's main site, in its three roles. */
export const MAKER_SITE_ORIGIN = originOf('maker')
export const LEGAL_SITE_ORIGIN = MAKER_SITE_ORIGIN
export const SHARED_SIGN_IN_ORIGIN = MAKER_SITE_ORIGIN
