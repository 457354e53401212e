import {
  hostName,
  isDevHost,
  PREVIEW_HOST_SUFFIX,
  SHOP_DESK_HOSTS,
  SHOP_DESK_PREVIEW_HOST_PREFIX,
} from './hosts.ts'

/** The site of a page: the product, or the shop desk (shown as "Ardena"). */
export type Desk = 'pelora' | 'tarvik'

export const DESK_NAMES: Record<Desk, string> = { pelora: 'Pelora', tarvik: 'Ardena' }

export function isShopDeskHost(host: string | null | undefined): boolean {
  const name = hostName(host)
  return (
    SHOP_DESK_HOSTS.includes(name) ||
    (name.startsWith(SHOP_DESK_PREVIEW_HOST_PREFIX) && name.endsWith(PREVIEW_HOST_SUFFIX))
  )
}

export function deskForHost(host: string | null | undefined): Desk {
  return isShopDeskHost(host) ? 'tarvik' : 'pelora'
}

/** `?desk=` counts on development hosts only. A relative address is one, so pass the whole address. */
export function deskForUrl(address: URL | string | null | undefined): Desk {
  try {
    const url = new URL(address ?? '', 'http://127.0.0.1')
    const asked = url.searchParams.get('desk')
    if (isDevHost(url.hostname) && (asked === 'tarvik' || asked === 'pelora')) return asked
    return deskForHost(url.host)
  } catch {
    return 'pelora'
  }
}
