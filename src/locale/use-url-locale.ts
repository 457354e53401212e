/*
 * Reads the language fixed by the address of the match that is shown, and follows the router as it
 * changes. Without such a match the result is undefined.
 */
import { useRouterState } from '@tanstack/react-router'
import { shownMatch } from '#core/browser/shown-match.ts'
import type { Locale } from '#core/config/locale.ts'
import { isIndexablePath, localeFromSearch, pathLanguage } from '#site/meta/paths.ts'

/** The language that an address fixes: only indexable pages have one. */
function localeFromUrl(path: string, search: unknown): Locale | undefined {
  return isIndexablePath(path) ? pathLanguage(path, localeFromSearch(search)) : undefined
}

export function useUrlLocale(): Locale | undefined {
  return useRouterState({
    // Selecting the bare locale spares a render when a navigation keeps the language.
    select({ matches }) {
      const shown = shownMatch(matches)
      return shown && localeFromUrl(shown.pathname, shown.search)
    },
  })
}
