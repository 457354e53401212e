// The addresses under which pages are known to the outside: always https and without a port.
import type { Desk } from '#core/config/desk.ts'
import { publicOriginOf } from '#core/config/hosts.ts'
import type { Locale } from '#core/config/locale.ts'
import { isGuideOrToolPath, isHomePath, normalizePath, PRODUCT_PATH_PAIRS } from './paths.ts'

export interface HreflangLink {
  hrefLang: Locale | 'x-default'
  href: string
}

/** The setting counts only as a bare https origin. */
export function shopDeskOrigin(setting = ''): string {
  const origin = setting.trim().replace(/\/+$/, '')
  return /^https:\/\/[a-z\d.-]+$/i.test(origin) ? origin : publicOriginOf('tarvik')
}

export const PUBLIC_ORIGINS: Record<Desk, string> = {
  pelora: publicOriginOf('pelora'),
  tarvik: shopDeskOrigin(typeof process === 'undefined' ? undefined : process.env.ARDENA_ORIGIN),
}

/** Pages that repeat another one. */
const CANONICAL_PATHS = new Map([
  ['/kullanim-kosullari', '/kosullar'],
  ['/yasal/cerez', '/cerezler'],
])

/** The site that a page belongs to: guides and tools stay the product's, also when the shop desk shows them. */
export function owningDesk(path: string, desk: Desk): Desk {
  return isGuideOrToolPath(path) ? 'pelora' : desk
}

export function canonicalUrl(path: string, lang: Locale = 'tr', desk: Desk = 'pelora'): string {
  const origin = PUBLIC_ORIGINS[owningDesk(path, desk)]
  // The shop desk's home keeps its Turkish head whatever the query asks for.
  if (isHomePath(path)) return origin + (lang === 'en' && desk === 'pelora' ? '/en' : '/')
  const page = normalizePath(path)
  return origin + (CANONICAL_PATHS.get(page) ?? page)
}

/** The same list from either page of a pair. A page without a twin names itself. */
export function hreflangLinks(path: string, desk: Desk = 'pelora'): HreflangLink[] {
  const origin = PUBLIC_ORIGINS[owningDesk(path, desk)]
  const page = isHomePath(path) ? '/' : normalizePath(path)
  const [turkish, english] = PRODUCT_PATH_PAIRS.find((pair) => pair.includes(page)) ?? [page]
  return [
    { hrefLang: 'tr', href: origin + turkish },
    ...(english ? [{ hrefLang: 'en' as const, href: origin + english }] : []),
    { hrefLang: 'x-default', href: origin + turkish },
  ]
}
