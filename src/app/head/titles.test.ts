/*
 * Holds the titles to their promise: a screen without one of its own falls back to the bare site
 * name, which the first test looks for.
 */
import { expect, test } from 'vitest'
import { siteTitle } from '#site/meta/page-titles.ts'
import { PATHS } from '#tests/kit/paths.ts'

/** Their names come with their content; the gallery is for developers. */
const NAMED_ELSEWHERE = /^\/@|\/(?:rehber|guides|araclar|tools)\/\$|^\/ui$/

// Compares a list, so a failure names the untitled paths.
test.each(['tr', 'en'] as const)('every screen has a title in %s', (lang) => {
  const paths = PATHS.filter((path) => !NAMED_ELSEWHERE.test(path))
  expect(paths.filter((path) => siteTitle(path, lang, 'tarvik') === 'Ardena')).toEqual([])
})

test("a screen's title names it and the site", () => {
  expect(siteTitle('/posts/7', 'en', 'tarvik')).toBe('Post · Ardena')
})
