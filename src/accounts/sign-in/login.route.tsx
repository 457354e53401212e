/*
 * Serves '/login': the loader gathers the desk and the sign-in options, and LoginPage draws the
 * screen. When the loader runs in the browser, the options are undefined and the page has to do
 * without them.
 */
import { createFileRoute, redirect } from '@tanstack/react-router'
import { createIsomorphicFn } from '@tanstack/react-start'
import { currentUrl } from '#core/browser/current-request.ts'
import { getDeskFromHost } from '#core/desk/desk-from-host.ts'
import { getSignedOutState } from '#core/session/signed-out-state.ts'
import { isFromResetLink, type RawLoginSearch, readLoginSearch } from './login-search.ts'
import { LoginPage } from './LoginPage.tsx'
import { safeNextUrl } from './next-url.ts'
import { getSignInOptions } from './operations.ts'

/** The server sends a signed-in visitor on at once, and gives all others the providers with the first HTML. */
const prepareOnServer = createIsomorphicFn()
  .server(async (raw: RawLoginSearch) => {
    const search = readLoginSearch(raw)
    // Only a plain `false` sends the visitor on; with any other answer the sign-in screen comes
    // up.
    if (!isFromResetLink(search) && (await getSignedOutState()) === false) {
      throw redirect({ href: new URL(safeNextUrl(search.next) ?? '/', currentUrl()).href })
    }
    return getSignInOptions()
  })
  .client(async () => undefined)

export const Route = createFileRoute('/login')({
  // Passed on unread, so `location.search` is still raw when prepareOnServer reads it.
  validateSearch: (search: RawLoginSearch) => search,
  loader: async ({ location }) => ({
    desk: getDeskFromHost(),
    options: await prepareOnServer(location.search),
  }),
  component: LoginPage,
})
