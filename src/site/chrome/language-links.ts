import type { Locale } from '#core/config/locale.ts'
import {
  isHomePath,
  normalizePath,
  PRODUCT_PATH_PAIRS,
  SHOP_DESK_PATH_PAIRS,
  twinLanguagePath,
} from '#site/meta/paths.ts'

const HOME = { tr: '/', en: '/en' }

/** The footer's link from a page in `lang` to the other language. */
export function alternateLanguageHref(pathname: string, lang: Locale): string {
  const other = lang === 'en' ? 'tr' : 'en'
  const path = normalizePath(pathname)
  if (isHomePath(path)) return HOME[other]

  const pair = PRODUCT_PATH_PAIRS.find((paths) => paths.includes(path))
  if (other === 'en') return pair?.[1] ?? HOME.en
  return pair?.[0] ?? path
}

/** The page that the language switch loads; none where the page has no twin on this site. */
export function switchTarget(page: { hostname: string; pathname: string }, lang: Locale): string | undefined {
  // The home page is English too when its query says so, and has a second path.
  if (isHomePath(page.pathname)) return HOME[lang]
  const pairs = /(?:^|\.)ardena\./.test(page.hostname) ? SHOP_DESK_PATH_PAIRS : PRODUCT_PATH_PAIRS
  return twinLanguagePath(pairs, page.pathname, lang)
}
