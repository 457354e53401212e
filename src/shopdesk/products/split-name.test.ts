/*
 * Checks where splitName parts a typed name from its price or discount, and when it leaves the
 * text whole.
 */
import { expect, test } from 'vitest'
import { splitName } from './split-name.ts'

// Two amounts are one offer only with "yerine" or "instead", and a bare number, as in "iPhone 15",
// is no price.
test.each([
  ['Simit 15 TL', 'Simit', '15 TL'],
  ['Oyalı yazma 250 TL', 'Oyalı yazma', '250 TL'],
  ['Baklava %20 indirimli', 'Baklava', '%20 indirimli'],
  ['Baklava 900 TL yerine 750 TL', 'Baklava', '900 TL yerine 750 TL'],
  ['Mantı porsiyonu 180₺ %10 indirim', 'Mantı', 'porsiyonu 180₺, %10 indirim'],
  ['Bilgisayar kasası 2500 TL', 'Bilgisayar kasası', '2500 TL'],
  ['Keten kumaş bir metre 120 TL', 'Keten kumaş', 'bir metre 120 TL'],
  ['Çay 10 TL simit 15 TL', 'Çay 10 TL simit 15 TL', undefined],
  ['Balerina 450 TL', 'Balerina', '450 TL'],
  ['iPhone 15', 'iPhone 15', undefined],
])('the name "%s" is "%s" and tells "%s"', (typed, name, fact) => {
  // Spreading undefined adds no key, so such rows expect the name alone.
  expect(splitName(typed)).toEqual({ name, ...(fact && { fact }) })
})
