import { MAKER_SITE_ORIGIN, PRODUCT_ORIGIN, SHOP_DESK_ORIGIN } from '#core/config/hosts.ts'

/** The family's shared sign-in, which leads on to `next`. */
function accountLoginUrl(next: string): string {
  return `${MAKER_SITE_ORIGIN}/login?next=${encodeURIComponent(next)}`
}

export const DEFAULT_SIGN_IN_URL = accountLoginUrl(`${PRODUCT_ORIGIN}/bugun`)
export const SHOP_DESK_SIGN_IN_URL = accountLoginUrl(`${SHOP_DESK_ORIGIN}/bugun`)
export const SHOP_DESK_SIGN_UP_URL = `${MAKER_SITE_ORIGIN}/register?next=${encodeURIComponent(`${SHOP_DESK_ORIGIN}/bugun`)}`

/** Asks the shared sign-in or sign-up for English, unless the address already names a language. */
export function withEnglishLoginLang(url: string): string {
  const isShared =
    url.startsWith(MAKER_SITE_ORIGIN) && /^\/(?:login|register)\b/.test(url.slice(MAKER_SITE_ORIGIN.length))
  if (!isShared || /[?&]lang=/.test(url)) return url
  return `${url}${url.includes('?') ? '&' : '?'}lang=en`
}
