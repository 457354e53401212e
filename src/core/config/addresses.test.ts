/*
 * Checks which desk an address belongs to, and which values `safeHref` hands back unchanged or
 * refuses with undefined.
 */
import { expect, test } from 'vitest'
import { deskForUrl } from './desk.ts'
import { safeHref } from './safe-href.ts'

// `?desk=` decides on `pelora.dovrel.localhost` but not on `pelora.example.com`, and an address
// that cannot be parsed falls to `pelora`.
test.each([
  ['http://ARDENA.dovrel.localhost:3000/', 'tarvik'],
  ['http://www.ardena.dovrel.localhost/', 'tarvik'],
  ['https://ardena-42.preview.dovrel.localhost/', 'tarvik'],
  ['https://ardena.example.com/', 'pelora'],
  ['http://pelora.dovrel.localhost/?desk=tarvik', 'tarvik'],
  ['http://ardena.dovrel.localhost/?desk=PELORA', 'tarvik'],
  ['https://pelora.example.com/?desk=tarvik', 'pelora'],
  ['http://[', 'pelora'],
])('%s belongs to %s', (address, desk) => {
  expect(deskForUrl(address)).toBe(desk)
})

test.each(['/posts/1?a=b#c', 'https://example.com/p/1', 'http://sandbox.dovrel.localhost:3000/'])(
  '%s may become a link',
  (address) => expect(safeHref(address)).toBe(address),
)

// Browsers read a backslash as a slash and drop a tab, so these paths would lead to another host.
test.each([
  '//evil.example',
  ' //evil.example',
  '/\\evil.example',
  '/\t/evil.example',
  'javascript:alert(1)',
  'data:text/html,x',
  'http://example.com/',
  'http://dovrel.localhost:9999/',
  'http://dovrel.localhost.evil.example:3000/',
  'posts/1',
  '',
  42,
])('%j is no link', (address) => expect(safeHref(address)).toBeUndefined())
