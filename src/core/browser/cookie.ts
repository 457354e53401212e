import { isFamilyHost, MAKER_DOMAIN } from '#core/config/hosts.ts'

export const YEAR_SECONDS = 365 * 24 * 60 * 60

/** The page's cookie text; empty where cookies are blocked, as in a sandboxed frame. */
export function readCookies(): string {
  try {
    return document.cookie
  } catch {
    return ''
  }
}

export function writeCookie(cookie: string): void {
  try {
    document.cookie = cookie
  } catch {
    // Blocked: the choice holds for this page only.
  }
}

/** One cookie for every site of the family, for a year. A second copy without `Domain` would hide the shared one. */
export function writeFamilyCookie(name: string, value: string): void {
  const isShared = isFamilyHost(location.hostname)
  const domain = isShared ? `; Domain=.${MAKER_DOMAIN}` : ''
  const secure = isShared || location.protocol === 'https:' ? '; Secure' : ''
  writeCookie(`${name}=${value}; path=/; max-age=${YEAR_SECONDS}; SameSite=Lax${domain}${secure}`)
}
