/*
 * Checks where `softHyphens` lets a name break and which words it leaves whole. The invisible
 * U+00AD is swapped for a middle dot, so that the expected strings can be read.
 */
import { expect, test } from 'vitest'
import { softHyphens } from './soft-hyphens.ts'

// Words are judged one by one: "Sunglasses" stays whole beside "mo·del·le·ri". "börek" has fewer
// than eight letters, and "Ana·do·lu·lu" keeps its first "A" from standing alone.
test.each([
  ['Buldan peştamalı', 'Buldan peş·ta·ma·lı'],
  ['Ispanaklı börek', 'Is·pa·nak·lı börek'],
  ['ZEYTİNYAĞLI', 'ZEY·TİN·YAĞ·LI'],
  ['Stroganof', 'Stro·ga·nof'],
  ['Anadolulu', 'Ana·do·lu·lu'],
  ['Wheel-throwing ve peştamalı', 'Wheel-throwing ve peş·ta·ma·lı'],
  ['Handmade templates', 'Handmade templates'],
  ['Sunglasses, customers, embroidery', 'Sunglasses, customers, embroidery'],
  ['Original gifts for newborns', 'Original gifts for newborns'],
  ['Sunglasses modelleri', 'Sunglasses mo·del·le·ri'],
  ['Pantolonlar, elbiseler, battaniye', 'Pan·to·lon·lar, el·bi·se·ler, bat·ta·ni·ye'],
  ['Kurabiyeler', 'Ku·ra·bi·ye·ler'],
  ['#mahallefırını @tasfirinimiz', '#mahallefırını @tasfirinimiz'],
])('%s may break as %s', (name, broken) => {
  expect(softHyphens(name, 'tr').replaceAll('\u00AD', '·')).toBe(broken)
})

test('on an English page only a name with Turkish letters breaks by Turkish syllables', () => {
  expect(softHyphens('Customer templates', 'en')).toBe('Customer templates')
  expect(softHyphens('Ispanaklı', 'en')).toContain('\u00AD')
})
