import { createAuthClient } from 'better-auth/client'
import { API_ORIGIN } from '#core/config/build-env.ts'
import { fetchJson } from '#core/operations/fetch-json.ts'
import { captureBearerToken, getBearerToken } from './bearer-token.ts'

/** Heavy, and needed only to sign in or out: import it on demand. Call `refreshSession` after a sign-in. */
export const authClient = createAuthClient({
  baseURL: API_ORIGIN || undefined,
  fetchOptions: {
    customFetchImpl: fetchJson,
    credentials: 'include',
    auth: { type: 'Bearer', token: () => getBearerToken() ?? undefined },
    onSuccess: ({ response }) => captureBearerToken(response),
  },
})
