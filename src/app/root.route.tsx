import { createRootRoute } from '@tanstack/react-router'
import { currentCookies, currentUrl } from '#core/browser/current-request.ts'
import { shownMatch } from '#core/browser/shown-match.ts'
import { type Desk, deskForUrl } from '#core/config/desk.ts'
import { type Locale, readLanguageCookie } from '#core/config/locale.ts'
import { RootErrorScreen } from '#core/errors/RootErrorScreen.tsx'
import { getSignedOutState } from '#core/session/signed-out-state.ts'
import { servedPlatformSoon } from '#site/home/served-platform-soon.ts'
import { buildRootHead } from './head/root-head.ts'
import { RootContent } from './RootContent.tsx'
import { RootDocument } from './RootDocument.tsx'
import { RootNotFoundPage } from './RootNotFoundPage.tsx'

export interface RootContext {
  desk: Desk
  /** Names of the platforms that are not available yet; only a server render may know them. */
  platformSoon: string[] | null
  /** The language of pages whose address does not decide it. */
  cookieLocale: Locale | undefined
  /** True only where the server that rendered the page knows it. */
  isSignedIn: boolean
}

/** The last byte of what is copied along with a link, which `redirects.ts` takes off. */
const MAY_END_IN_SPACE = /%(?:20|A0|8B|0[AD])$/i

export const Route = createRootRoute({
  async beforeLoad({ location, matches }): Promise<RootContext> {
    const url = new URL(currentUrl())
    // The table of redirects travels only to whoever asks for an address without a screen, or with a space at its end.
    if (!shownMatch(matches) || MAY_END_IN_SPACE.test(url.pathname))
      (await import('./redirects.ts')).redirectIfMoved(location.pathname, url)
    return {
      desk: deskForUrl(url),
      platformSoon: servedPlatformSoon(),
      cookieLocale: readLanguageCookie(currentCookies()),
      isSignedIn: (await getSignedOutState()) === false,
    }
  },
  head: buildRootHead,
  shellComponent: RootDocument,
  component: RootContent,
  errorComponent: RootErrorScreen,
  notFoundComponent: RootNotFoundPage,
})
