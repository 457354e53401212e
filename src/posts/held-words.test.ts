/*
 * Checks the Turkish sentences that `heldWordsOf` gives for the same post on its own page and away
 * from it, where the product is named. The rows cover no held words, a date, a price, and a
 * discount that another card lacks.
 */
import { expect, test } from 'vitest'
import { heldWordsOf } from './held-words.ts'
import type { Held } from './post.ts'

/**
 * With `discountPercent` null, held words containing “%” read “indirim yok” despite the price of
 * 20.
 */
const CARD = { name: 'Simit', isOther: false, priceTl: 20, discountPercent: null }

test.each<[Held, string, string]>([
  [{}, '', ''],
  [
    { heldWords: '14 Şubat’a kadar' },
    'Metinde “14 Şubat’a kadar” yazıyor',
    'Simit paylaşımında “14 Şubat’a kadar” yazıyor',
  ],
  [
    { heldWords: '15 TL', priceNow: CARD },
    'Metinde 15 TL, kartta 20 TL',
    'Simit paylaşımında 15 TL yazıyor, kartta 20 TL',
  ],
  [
    { heldWords: '%20', priceNow: { ...CARD, name: 'Açma', isOther: true } },
    'Metinde %20, “Açma” kartında indirim yok',
    'Simit paylaşımında %20 yazıyor, “Açma” kartında indirim yok',
  ],
])('%o reads “%s”, and away from its page “%s”', (held, onPage, named) => {
  const post = { ...held, productName: 'Simit' }
  expect([heldWordsOf(post, 'tr'), heldWordsOf(post, 'tr', true)]).toEqual([onPage, named])
})
