// Which public paths there are and which language each speaks. Every page carries this file: no texts here.
import { isRecord } from '#core/config/is-record.ts'
import type { Locale } from '#core/config/locale.ts'
import {
  GUIDE_SLUGS,
  guidePath,
  GUIDES_PATH,
  TOOL_SLUGS,
  toolPath,
  TOOLS_PATH,
} from '#guides/catalog/slugs.ts'
import { SALES_DOC_EN_SLUGS } from './legal-docs.ts'

export type PathPair = readonly [turkish: string, english: string]

export const PAIRED_PATHS: PathPair[] = [
  ['/gizlilik', '/privacy'],
  ['/kosullar', '/terms'],
  ['/veri-silme', '/data-deletion'],
  ['/cerezler', '/cookies'],
  ['/hakkimizda', '/about'],
  ['/iletisim', '/contact'],
  ['/ozellikler', '/features'],
  ['/sss', '/faq'],
  ['/satici-bilgileri', '/seller-information'],
  ...Object.entries(SALES_DOC_EN_SLUGS).map(([tr, en]): PathPair => [`/yasal/${tr}`, `/legal/${en}`]),
  [GUIDES_PATH.tr, GUIDES_PATH.en],
  ...GUIDE_SLUGS.flatMap(([tr, en]): PathPair[] => (en ? [[guidePath(tr, 'tr'), guidePath(en, 'en')]] : [])),
  [TOOLS_PATH.tr, TOOLS_PATH.en],
  ...TOOL_SLUGS.map(({ tr, en }): PathPair => [toolPath(tr, 'tr'), toolPath(en, 'en')]),
]

/** The shop desk has the same pages, the product's guides and tools too. */
export const PRODUCT_PATH_PAIRS: PathPair[] = [['/', '/en'], ...PAIRED_PATHS]

/** Every path that has page metadata. */
export const INDEXABLE_PATHS: ReadonlySet<string> = new Set([
  ...PRODUCT_PATH_PAIRS.flat(),
  ...GUIDE_SLUGS.map(([slug]) => guidePath(slug, 'tr')),
  '/index',
  '/indir',
  '/kullanim-kosullari',
  '/yasal/cerez',
])

function trimSlashes(path: string): string {
  return path.replace(/\/+$/, '') || '/'
}

/** The path without query, fragment and trailing slashes. */
export function normalizePath(path: string): string {
  return trimSlashes(path.replace(/[?#].*/s, ''))
}

function isAtOrBelow(path: string, area: string): boolean {
  return `${normalizePath(path)}/`.startsWith(`${area}/`)
}

export function isHomePath(path: string): boolean {
  return ['/', '/index'].includes(normalizePath(path))
}

/** Whether the page is meant for search engines: its head is the full one, and its address fixes its language. */
export function isIndexablePath(path: string): boolean {
  return INDEXABLE_PATHS.has(normalizePath(path))
}

/** Guides and tools are the product's on both sites. Unknown slugs count too. */
export function isGuideOrToolPath(path: string): boolean {
  return [GUIDES_PATH, TOOLS_PATH].some(({ tr, en }) => isAtOrBelow(path, tr) || isAtOrBelow(path, en))
}

/** The language that a page is written in. Only the home page has both, and follows `lang`. */
export function pathLanguage(path: string, lang: Locale = 'tr'): Locale {
  if (isHomePath(path)) return lang
  const page = normalizePath(path)
  return isAtOrBelow(page, '/en') || PAIRED_PATHS.some(([, english]) => english === page) ? 'en' : 'tr'
}

/** The language that a query asks for, given as text or as parsed values. */
export function localeFromSearch(search: unknown): Locale {
  if (typeof search === 'string') return /(?:^|[?&])lang=en(?:&|$)/.test(search) ? 'en' : 'tr'
  return isRecord(search) && search.lang === 'en' ? 'en' : 'tr'
}

/** The same page in the other language; none for a page already in `target`. Takes a path without a query. */
export function twinLanguagePath(
  pairs: readonly PathPair[],
  path: string,
  target: Locale,
): string | undefined {
  const page = trimSlashes(path)
  return target === 'en' ? pairs.find(([tr]) => tr === page)?.[1] : pairs.find(([, en]) => en === page)?.[0]
}

/** For a link to one of the product's pages or legal texts: its address in the reader's language, where it has one. */
export function pathIn(locale: Locale, path: string): string {
  return twinLanguagePath(PRODUCT_PATH_PAIRS, path, locale) ?? path
}
