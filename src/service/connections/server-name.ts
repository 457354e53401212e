import { parseAddress } from '#core/config/safe-href.ts'

/** Labels with dots between them, the last one beginning with a letter, which rules out IP addresses. */
const DOMAIN_NAME = /^(?:[a-z\d](?:[a-z\d-]{0,61}[a-z\d])?\.)+[a-z][a-z\d-]{0,61}[a-z\d]$/
const PRIVATE_ENDING = /\.(?:localhost|local|localdomain|internal|lan|home|corp|arpa)$/
const MAX_NAME_LENGTH = 253

export function isPublicName(name: string): boolean {
  return name.length <= MAX_NAME_LENGTH && DOMAIN_NAME.test(name) && !PRIVATE_ENDING.test(name)
}

/**
 * The name of a server on the open internet, from what a person typed or pasted: with or without `https://`,
 * with or without a path. The sandbox plays that server, so the name is shown but never called or led to.
 */
export function readServerName(typed: string): string | undefined {
  const text = typed.trim()
  const url = parseAddress(text.includes('://') ? text : `https://${text}`)
  if (url?.protocol !== 'https:' || url.username || url.password || url.port) return undefined
  return isPublicName(url.hostname) ? url.hostname : undefined
}
