import { isFamilyHost, MAKER_SITE_ORIGIN } from './hosts.ts'

/** Browsers drop tabs and line breaks from an address, which turns "/<tab>/host" into another site. */
export function hasControlCharacter(text: string): boolean {
  return /\p{Cc}/u.test(text)
}

export function parseAddress(text: string): URL | undefined {
  try {
    return new URL(text)
  } catch {
    return undefined
  }
}

/**
 * The guard for every address that a server or a person gave, before a link or a navigation uses it. It lets
 * through https addresses, the family's own hosts as they are reached from here, and paths of this site.
 */
export function safeHref(value: unknown): string | undefined {
  if (typeof value !== 'string' || hasControlCharacter(value)) return undefined
  const text = value.trim()
  // A browser takes "//host" and "/\host" for another site.
  if (text.startsWith('/')) return /^\/[/\\]/.test(text) ? undefined : text

  const url = parseAddress(text)
  if (!url) return undefined
  const own = new URL(MAKER_SITE_ORIGIN)
  const isOwn = isFamilyHost(url.hostname) && url.protocol === own.protocol && url.port === own.port
  return url.protocol === 'https:' || isOwn ? url.href : undefined
}
