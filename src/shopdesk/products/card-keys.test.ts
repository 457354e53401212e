/*
 * Checks that hasOwnCard finds a card by the keys of a post's name, and only with a photo whose
 * address starts with a slash.
 */
import { expect, test } from 'vitest'
import { hasOwnCard } from './card-keys.ts'

test('a product has its card by its name, also with a price in it, once that has a photo of the shop’s own', () => {
  const cards = [
    { name: 'Simit', photo: '/api/media/simit.jpg' },
    { name: 'Kupa', photo: 'https://example.com/kupa.jpg' },
  ]
  // "Kupa" has a card, but its photo is an https address; "Börek" has none.
  const names = ['Simit ', 'SİMİT 15 TL', 'Si\u00ADmit', 'Kupa', 'Börek']
  expect(names.filter((name) => hasOwnCard(name, cards))).toEqual(names.slice(0, 3))
})
