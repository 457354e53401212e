import { MAKER_SITE_ORIGIN, PRODUCT_ORIGIN, SHOP_DESK_ORIGIN } from '#core/config/hosts.ts'

/** The family's shared sign-in, which leads on to `next`. */
function accountLoginUrl(next: string): string {
  return `${MAKER_SITE_ORIGIN}/login?next=${encodeURIComponent(next)}`
}

export const DEFAULT_SIGN_IN_URL = accountLoginUrl(`${PRODUCT_ORIGIN}/bugun`)
export const SHOP_DESK_SIGN_IN_URL = accountLoginUrl(`${SHOP_DESK_ORIGIN}/bugun`)
export const SHOP_DESK_SIGN_UP_URL = `${MAKER_SITE_ORIGIN}/register?next=${encodeURIComponent(`${SHOP_DESK_ORIGIN}/bugun`)}`

/** Asks the sign-in or sign-up, the shared or this site's own, for English, unless the address names a language. */
export function withEnglishLoginLang(url: string): string {
  const path = url.startsWith(MAKER_SITE_ORIGIN) ? url.slice(MAKER_SITE_ORIGIN.length) : url
  if (!/^\/(?:login|register)\b/.test(path) || /[?&]lang=/.test(url)) return url
  return `${url}${url.includes('?') ? '&' : '?'}lang=en`
}
