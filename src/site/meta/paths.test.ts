/*
 * Pins down how paths and queries are read: which pages are indexable, which language each is
 * written in, and where its twin lies. The functions are pure, so the cases need no setup and can
 * run in any order.
 */
import { expect, test } from 'vitest'
import {
  isGuideOrToolPath,
  isIndexablePath,
  localeFromSearch,
  pathLanguage,
  PRODUCT_PATH_PAIRS,
  twinLanguagePath,
} from './paths.ts'

// '/entry' shows that '/en' must match as a whole segment. An unknown slug still has the language
// of its area, though it is not indexable.
test.each([
  ['/', true, 'tr'],
  ['/en/', true, 'en'],
  ['/rehber/?q=x#top', true, 'tr'],
  ['/rehber/instagram-hashtag-secimi', true, 'tr'],
  ['/en/tools/instagram-resizer', true, 'en'],
  ['/legal/consent', true, 'en'],
  ['/kullanim-kosullari', true, 'tr'],
  ['/yasal/cerez', true, 'tr'],
  ['/yasal/abc', false, 'tr'],
  ['/rehber/instagram-story-size', false, 'tr'],
  ['/en/guides/no-such-guide', false, 'en'],
  ['/entry', false, 'tr'],
  ['/login', false, 'tr'],
  ['/create', false, 'tr'],
])('%s: indexable %s, written in %s', (path, indexable, language) => {
  expect([isIndexablePath(path), pathLanguage(path)]).toEqual([indexable, language])
})

test('only the home page follows the language of the query', () => {
  expect(['/', '/index', '/sss'].map((path) => pathLanguage(path, 'en'))).toEqual(['en', 'en', 'tr'])
})

// The value must be exactly 'en' under exactly the name 'lang'; an array holding 'en' does not
// count and falls back to Turkish.
test.each([
  ['?foo=1&lang=en', 'en'],
  ['lang=en&foo=1', 'en'],
  [{ lang: 'en' }, 'en'],
  ['?lang=english', 'tr'],
  ['?xlang=en', 'tr'],
  [{ lang: ['en'] }, 'tr'],
  [undefined, 'tr'],
])('the query %j asks for %s', (search, language) => {
  expect(localeFromSearch(search)).toBe(language)
})

// '/privacy/' also shows that a trailing slash is ignored.
test('a twin is found in the other language only', () => {
  expect(twinLanguagePath(PRODUCT_PATH_PAIRS, '/privacy/', 'tr')).toBe('/gizlilik')
  expect(twinLanguagePath(PRODUCT_PATH_PAIRS, '/privacy/', 'en')).toBeUndefined()
  expect(twinLanguagePath(PRODUCT_PATH_PAIRS, '/rehber', 'en')).toBe('/en/guides')
  expect(twinLanguagePath(PRODUCT_PATH_PAIRS, '/', 'en')).toBe('/en')
})

test('the guide and tool areas end at a whole segment', () => {
  expect(['/araclar', '/en/guides/unknown', '/rehberim'].map(isGuideOrToolPath)).toEqual([true, true, false])
})
