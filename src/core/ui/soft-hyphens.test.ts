import { expect, test } from 'vitest'
import { softHyphens } from './soft-hyphens.ts'

test.each([
  ['Buldan peştamalı', 'Buldan peş·ta·ma·lı'],
  ['Ispanaklı börek', 'Is·pa·nak·lı börek'],
  ['ZEYTİNYAĞLI', 'ZEY·TİN·YAĞ·LI'],
  ['Stroganof', 'Stro·ga·nof'],
  ['Anadolulu', 'Ana·do·lu·lu'],
  ['#mahallefırını @tasfirinimiz', '#mahallefırını @tasfirinimiz'],
])('%s may break as %s', (name, broken) => {
  expect(softHyphens(name).replaceAll('\u00AD', '·')).toBe(broken)
})
