import { useEffect } from 'react'
import { createPageStore, usePageStore } from '#core/browser/page-store.ts'
import { deviceStorage } from '#core/browser/storage.ts'
import { timeLimit } from '#core/browser/time-limit.ts'
import { isShopDeskHost } from '#core/config/desk.ts'
import { ADMIN_CONSOLE_ORIGIN } from '#core/config/hosts.ts'
import { isRecord } from '#core/config/is-record.ts'
import { safeHref } from '#core/config/safe-href.ts'

export const BRAND_LOGO_STORAGE_KEY = 'dw_brand'
const BRAND_TIMEOUT_MS = 6000

/** From site key to `{ favicon, logo }`, as the staff site sent it: nothing in it is checked yet. */
type BrandMap = Record<string, unknown>

const brandMap = createPageStore<BrandMap>({})
let asked = false

/** Once for each page: what was kept from the last visit at once, then the staff site's answer. */
async function loadBrandMap(origin: string): Promise<void> {
  if (asked) return
  asked = true
  const kept = deviceStorage.readJson(BRAND_LOGO_STORAGE_KEY)
  if (isRecord(kept)) brandMap.set(kept)

  try {
    const response = await fetch(`${origin}/api/brand`, { signal: timeLimit(BRAND_TIMEOUT_MS) })
    const fresh: unknown = response.ok ? await response.json() : null
    if (!isRecord(fresh)) return
    deviceStorage.write(BRAND_LOGO_STORAGE_KEY, JSON.stringify(fresh))
    brandMap.set(fresh)
  } catch {
    // What is showing stays.
  }
}

function applyFavicon(address: string): void {
  let link = document.querySelector('link[rel~="icon"][data-brand]')
  if (!link) {
    document.querySelectorAll('link[rel~="icon"]').forEach((old) => old.remove())
    link = document.head.appendChild(document.createElement('link'))
    link.setAttribute('rel', 'icon')
    link.setAttribute('data-brand', '1')
  }
  if (link.getAttribute('href') !== address) link.setAttribute('href', address)
}

const onShopDeskLanding = () => isShopDeskHost(location.host) && location.pathname === '/'

/** The logo that the staff have set for a site, or null. Their favicon is applied on the way. */
export function useBrandLogo(siteKey: string, origin = ADMIN_CONSOLE_ORIGIN): string | null {
  const entry = usePageStore(brandMap)[siteKey]
  const { favicon, logo } = isRecord(entry) ? entry : {}

  useEffect(() => {
    if (onShopDeskLanding()) return
    void loadBrandMap(origin)
    const address = safeHref(favicon)
    if (address) applyFavicon(address)
  }, [favicon, origin])

  return safeHref(logo) ?? null
}
