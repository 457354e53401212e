import { isFamilyHost } from '#core/config/hosts.ts'
import { hasControlCharacter, parseAddress } from '#core/config/safe-href.ts'

export const MAX_NEXT_LENGTH = 500

/** Where a sign-in may lead: a path of this site or an address of the family. Anything else gives nothing. */
export function safeNextUrl(value: unknown): string | undefined {
  const text = typeof value === 'string' ? value.trim() : ''
  if (!text || text.length > MAX_NEXT_LENGTH || hasControlCharacter(text)) return undefined
  if (text.startsWith('/') && !text.startsWith('//') && !text.includes('\\')) return text

  const url = parseAddress(text)
  const isWeb = url?.protocol === 'https:' || url?.protocol === 'http:'
  return isWeb && isFamilyHost(url.hostname) ? url.href : undefined
}

/** The sign-in screen, leading on to `next` if that may be. */
export function signInPath(next: unknown): string {
  const target = safeNextUrl(next)
  return target && target !== '/' ? `/login?next=${encodeURIComponent(target)}` : '/login'
}

/** The same screen as the form for a new account. */
export function signUpPath(next: unknown): string {
  const path = signInPath(next)
  return `${path}${path.includes('?') ? '&' : '?'}hesap=yeni`
}
