import type { Locale } from '#core/config/locale.ts'
import { isHomePath, normalizePath, PRODUCT_PATH_PAIRS, twinLanguagePath } from '#site/meta/paths.ts'

const HOME = { tr: '/', en: '/en' }

/** A page's path and query as they stand in its address. */
type PageAddress = Pick<Location, 'pathname' | 'search'>

/** Of the query only the code of a data deletion goes along. What was searched for is written in one language. */
function withCode(path: string, { search }: PageAddress): string {
  const code = new URLSearchParams(search).get('code')
  return code ? `${path}?code=${encodeURIComponent(code)}` : path
}

/** The footer's link from a page in `lang` to the other language. */
export function alternateLanguageHref(page: PageAddress, lang: Locale): string {
  const other = lang === 'en' ? 'tr' : 'en'
  const path = normalizePath(page.pathname)
  if (isHomePath(path)) return HOME[other]

  const pair = PRODUCT_PATH_PAIRS.find((paths) => paths.includes(path))
  return withCode(other === 'en' ? (pair?.[1] ?? HOME.en) : (pair?.[0] ?? path), page)
}

/** The page that the language switch loads; none where the page has no twin. */
export function switchTarget(page: PageAddress, lang: Locale): string | undefined {
  // The home page is English too when its query says so, and has a second path.
  if (isHomePath(page.pathname)) return HOME[lang]
  const twin = twinLanguagePath(PRODUCT_PATH_PAIRS, page.pathname, lang)
  return twin && withCode(twin, page)
}
