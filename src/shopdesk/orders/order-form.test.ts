/*
 * Checks which title an order from a card gets: the card's name with its colour if the title is
 * empty or picked, the typed text otherwise.
 */
import { expect, test } from 'vitest'
import { EMPTY_ORDER_FORM, nameIn, orderOf } from './order-form.ts'

test('an order from a card tells which colour to pack, unless something else is typed', () => {
  const card = { id: 'k', name: 'Çocuk kaskı', color: 'pembe' }
  const titles = ['', nameIn(card), 'Kask, hediye paketli'].map(
    (title) => orderOf({ ...EMPTY_ORDER_FORM, card, title }).title,
  )
  expect(titles).toEqual(['Çocuk kaskı (pembe)', 'Çocuk kaskı (pembe)', 'Kask, hediye paketli'])
})
