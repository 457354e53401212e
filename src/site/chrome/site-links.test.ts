/*
 * Checks that links and sign-in addresses turn English as expected, and that the two footers
 * recommend the same pages.
 */
import { expect, test } from 'vitest'
import { MAKER_SITE_ORIGIN as MAKER, PRODUCT_ORIGIN } from '#core/config/hosts.ts'
import { POPULAR_LINKS_EN, POPULAR_LINKS_TR } from './footer/footer-links.ts'
import { switchTarget } from './language-links.ts'
import { withEnglishLoginLang } from './sign-in-links.ts'
import { siteLinkIn } from './site-links.ts'

// The map matches whole strings, so the guides appear both as a path and with their origin. An
// address without a row, like the last one, stays as it is.
test.each([
  ['/ozellikler', '/features'],
  ['/yasal/kvkk', '/legal/privacy-notice'],
  [`${MAKER}/yasal/kvkk`, `${MAKER}/en/legal/privacy-notice`],
  [`${MAKER}/yasal`, `${MAKER}/en/legal`],
  [`${PRODUCT_ORIGIN}/rehber`, `${PRODUCT_ORIGIN}/en/guides`],
  ['/rehber', '/en/guides'],
  [`${MAKER}/#araclar`, `${MAKER}/#araclar`],
])('in English %s leads to %s', (href, english) => {
  const link = { label: 'Özellikler', href }
  expect(siteLinkIn('en', link)).toEqual({ label: 'Features', href: english })
  expect(siteLinkIn('tr', link)).toEqual(link)
})

// `added` is the expected ending; an empty one means the address comes back unchanged. `/logins`
// fails at the word boundary, and only the maker's origin is cut off before the path is tested.
test.each([
  [`${MAKER}/login?next=%2Fbugun`, '&lang=en'],
  [`${MAKER}/register`, '?lang=en'],
  [`${MAKER}/login?lang=tr`, ''],
  [`${MAKER}/logins`, ''],
  [`${PRODUCT_ORIGIN}/login`, ''],
])('the English sign-in at %s gets "%s"', (url, added) => {
  expect(withEnglishLoginLang(url)).toBe(url + added)
})

// Compares by position, so both lists need the same order. A Turkish page without a twin would
// give `undefined` here and fail the test.
test('both footers recommend the same six guides and two tools', () => {
  const twins = POPULAR_LINKS_TR.map(({ href }) => switchTarget({ pathname: href, search: '' }, 'en'))
  expect(twins).toHaveLength(8)
  expect(POPULAR_LINKS_EN.map(({ href }) => href)).toEqual(twins)
})
