/*
 * Checks both ways to the other language: the footer's link, which always has an address, and the
 * header's switch, which may have none.
 */
import { expect, test } from 'vitest'
import { alternateLanguageHref, switchTarget } from './language-links.ts'

/**
 * The base only completes the address; the functions read just the path and the query.
 */
const pageAt = (address: string) => new URL(address, 'https://pelora.example')

// Here `lang` is the language of the page.
test.each([
  ['/', 'tr', '/en'],
  ['/', 'en', '/'],
  ['/en/', 'en', '/'],
  ['/sss', 'tr', '/faq'],
  ['/faq', 'tr', '/faq'],
  ['/en/guides/', 'en', '/rehber'],
  ['/indir', 'tr', '/en'],
  ['/en/unknown', 'en', '/en/unknown'],
  ['/data-deletion?code=7', 'en', '/veri-silme?code=7'],
] as const)('the footer of %s in %s links to %s', (address, lang, href) => {
  expect(alternateLanguageHref(pageAt(address), lang)).toBe(href)
})

// Here `lang` is the language to switch to. The search `q` is dropped, while `a%26b` is decoded to
// `a&b` and encoded again.
test.each([
  ['/sss', 'en', '/faq'],
  ['/en/guides/', 'tr', '/rehber'],
  ['/rehber?q=hikaye', 'en', '/en/guides'],
  ['/', 'tr', '/'],
  ['/?lang=en', 'tr', '/'],
  ['/index', 'en', '/en'],
  ['/indir', 'en', undefined],
  ['/veri-silme?code=a%26b', 'en', '/data-deletion?code=a%26b'],
] as const)('switching %s to %s loads %s', (address, lang, target) => {
  expect(switchTarget(pageAt(address), lang)).toBe(target)
})
