/*
 * Holds safeNextUrl to its two sides: the targets it gives back, in their final form, and the
 * values for which it gives nothing.
 */
import { expect, test } from 'vitest'
import { safeNextUrl } from './next-url.ts'

// The slash and 499 letters make exactly 500 once the blank is trimmed. A full address comes back
// normalised, with a lower-case host and without the default port.
test.each([
  [' /bugun ', '/bugun'],
  ['/posts?a=1#b', '/posts?a=1#b'],
  [`/${'a'.repeat(499)} `, `/${'a'.repeat(499)}`],
  ['HTTPS://Ardena.Dovrel.localhost:443/urunler', 'https://ardena.dovrel.localhost/urunler'],
  ['http://dovrel.localhost', 'http://dovrel.localhost/'],
])('a sign-in may lead to a path or to the family (%#)', (next, target) => {
  expect(safeNextUrl(next)).toBe(target)
})

// Here the slash and 500 letters make 501, one too many. In the rows with '@' the family's name is
// only part of the address, not its host.
test.each([
  undefined,
  7,
  'bugun',
  `/${'a'.repeat(500)}`,
  '//evil.example',
  '//pelora.dovrel.localhost',
  '/\\evil.example',
  '/\t/evil.example',
  '/\n/evil.example',
  'https://dovrel.localhost.evil.example',
  'https://evildovrel.localhost',
  'https://dovrel.localhost@evil.example',
  'https://evil.example\\@dovrel.localhost',
  'javascript://dovrel.localhost/%0aalert(1)',
  'ftp://dovrel.localhost',
])('and to nothing else (%#)', (next) => {
  expect(safeNextUrl(next)).toBeUndefined()
})
