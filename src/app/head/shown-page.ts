import type { AnyRouteMatch } from '@tanstack/react-router'
import { shownMatch } from '#core/browser/shown-match.ts'
import type { Desk } from '#core/config/desk.ts'
import type { Locale } from '#core/config/locale.ts'
import { callLocale } from '#locale/call-locale.ts'
import { isIndexablePath, localeFromSearch, normalizePath } from '#site/meta/paths.ts'

/** All that a head depends on. */
export interface ShownPage {
  path: string
  /** What the query asks for, which the home page follows. Whatever is not indexed speaks the reader's. */
  lang: Locale
  desk: Desk
  isFound: boolean
  /** False on the download page while there is no file. */
  isOnOffer: boolean
}

export function shownPage(matches: AnyRouteMatch[]): ShownPage {
  const [root, ...routes] = matches
  const last = routes[routes.length - 1]
  const path = normalizePath(last?.pathname ?? '/')
  const isFound = last !== undefined && shownMatch(matches) === last
  const readersLocale = typeof document === 'undefined' ? root?.context.cookieLocale : callLocale()
  return {
    path,
    lang: isFound && isIndexablePath(path) ? localeFromSearch(last?.search) : (readersLocale ?? 'tr'),
    desk: root?.context.desk === 'tarvik' ? 'tarvik' : 'pelora',
    isFound,
    isOnOffer: last?.loaderData?.available !== false,
  }
}

export const VIEWPORT = {
  name: 'viewport',
  content: 'width=device-width, initial-scale=1, viewport-fit=cover, interactive-widget=resizes-content',
}
