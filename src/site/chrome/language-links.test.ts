import { expect, test } from 'vitest'
import { HOSTS } from '#core/config/hosts.ts'
import { alternateLanguageHref, switchTarget } from './language-links.ts'

test.each([
  ['/', 'tr', '/en'],
  ['/', 'en', '/'],
  ['/en/', 'en', '/'],
  ['/sss', 'tr', '/faq'],
  ['/faq', 'tr', '/faq'],
  ['/en/guides/', 'en', '/rehber'],
  ['/indir', 'tr', '/en'],
  ['/en/unknown', 'en', '/en/unknown'],
] as const)('the footer of %s in %s links to %s', (path, lang, href) => {
  expect(alternateLanguageHref(path, lang)).toBe(href)
})

test.each([
  ['pelora', '/sss', 'en', '/faq'],
  ['pelora', '/en/guides/', 'tr', '/rehber'],
  ['pelora', '/', 'tr', '/'],
  ['pelora', '/index', 'en', '/en'],
  ['pelora', '/indir', 'en', undefined],
  ['tarvik', '/faq', 'tr', '/sss'],
  ['tarvik', '/rehber', 'en', undefined],
] as const)('on %s, switching %s to %s loads %s', (site, pathname, lang, target) => {
  expect(switchTarget({ hostname: HOSTS[site], pathname }, lang)).toBe(target)
})
