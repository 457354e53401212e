import { rootRouteId, useRouterState } from '@tanstack/react-router'
import type { Locale } from '#core/config/locale.ts'
import { isIndexablePath, localeFromSearch, pathLanguage } from '#site/meta/paths.ts'

/** The language that an address fixes: only indexable pages have one. */
export function localeFromUrl(path: string, search: unknown): Locale | undefined {
  return isIndexablePath(path) ? pathLanguage(path, localeFromSearch(search)) : undefined
}

/** Of the screen on show, not of the address, which is ahead of it while the next screen loads. */
export function useUrlLocale(): Locale | undefined {
  return useRouterState({
    select: ({ matches, location }) => {
      const shown = matches.at(-1)
      // An unknown address matches the root alone, whose own path is that of the home page.
      if (!shown || shown.routeId === rootRouteId) return localeFromUrl(location.pathname, location.search)
      return localeFromUrl(shown.pathname, shown.search)
    },
  })
}
