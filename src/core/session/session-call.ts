import { apiUrl } from '#core/config/build-env.ts'
import { bearerHeaders, getBearerToken } from './bearer-token.ts'

// Apart from the session's store, so that the page can ask before React has come.

/**
 * Who signed in last on this device. The other tabs hear when that changes: what stands in them is somebody else's.
 * Only news is written, or two tabs with a session each would answer one another without end.
 */
export const LAST_USER_STORAGE_KEY = 'pelora-last-user'

/** Asks the server itself, past the copy of the session that it may keep in a cookie. */
export const sessionCall = (): [address: string, options: RequestInit] => [
  apiUrl('/api/auth/get-session?disableCookieCache=true'),
  {
    // A token goes before the cookie, and the answer to a dead one would erase another tab's living cookie.
    credentials: getBearerToken() ? 'omit' : 'include',
    cache: 'no-store',
    headers: { accept: 'application/json', ...bearerHeaders() },
  },
]
