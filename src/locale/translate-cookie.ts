import { writeCookie, YEAR_SECONDS } from '#core/browser/cookie.ts'
import { isFamilyHost, MAKER_DOMAIN } from '#core/config/hosts.ts'

/** The page translator reads its cookie with and without a domain, so both copies must say the same. */
function translatorCookieStrings(language: string, host: string): string[] {
  const code = language.trim().toLowerCase()
  const cookie =
    code === '' || code === 'tr'
      ? 'googtrans=; expires=Thu, 01 Jan 1970 00:00:00 GMT; path=/; SameSite=Lax'
      : `googtrans=/tr/${code}; path=/; max-age=${YEAR_SECONDS}; SameSite=Lax`
  return isFamilyHost(host) ? [cookie, `${cookie}; Domain=.${MAKER_DOMAIN}; Secure`] : [cookie]
}

export function setTranslateCookie(language: string, host: string): void {
  for (const cookie of translatorCookieStrings(language, host)) writeCookie(cookie)
}
