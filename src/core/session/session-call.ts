import { apiUrl } from '#core/config/build-env.ts'
import { bearerHeaders, getBearerToken } from './bearer-token.ts'

// Apart from the session's store, so that the page can ask before React has come.

/**
 * Who signed in last on this device. The other tabs hear when that changes: what stands in them is somebody else's.
 * Only news is written, or two tabs with a session each would answer one another without end.
 */
export const LAST_USER_STORAGE_KEY = 'pelora-last-user'

type Call = [address: string, options: RequestInit]

/** Asks the server itself, past the copy of the session that it may keep in a cookie. */
const askBy = (credentials: RequestCredentials, headers?: Record<string, string>): Call => [
  apiUrl('/api/auth/get-session?disableCookieCache=true'),
  { credentials, cache: 'no-store', headers: { accept: 'application/json', ...headers } },
]

/**
 * Each renews its session when that is a day old. Never both at once: a token goes before the cookie, so a dead one would
 * erase another tab's living cookie, and a living one would take the place of whoever has signed in since.
 */
export const callByCookie = () => askBy('include')
export const callByToken = () => askBy('omit', bearerHeaders())

/** A renewal by token brings no cookie, and leaves the cookie nothing to renew. So this only reads. */
export function sessionCall(): Call {
  if (!getBearerToken()) return callByCookie()
  const [address, options] = callByToken()
  return [`${address}&disableRefresh=true`, options]
}
