/*
 * Pins down how a typed review is cleaned and how its words are broken into lines.
 */
import { expect, test } from 'vitest'
import { wrapReviewText } from './draw-review-card.ts'
import { normalizeReview } from './review-card.ts'

test('a review is cleaned, cut, and refused when too little is left', () => {
  expect(normalizeReview(' <b>Çok\n iyi ', ' <Elif> Kaya', '3.6')).toEqual({
    text: 'bÇok iyi',
    author: 'Elif Kaya',
    stars: 4,
  })
  // The emoji takes two UTF-16 units, so the text is 401 long. A cut at 400 would split the sign,
  // so it goes as a whole.
  expect(normalizeReview(`${'a'.repeat(399)}😍`, '', 1)?.text).toBe('a'.repeat(399))
  expect(normalizeReview('<<< >>>', '', 5)).toBeUndefined()
  // '' becomes 0 and 'x' becomes NaN, so both fall outside 1 to 5.
  expect(['', '0', '7', 'x'].map((stars) => normalizeReview('Harika', '', stars)?.stars)).toEqual([
    5, 5, 5, 5,
  ])
})

test('a word wider than the card is broken at the width', () => {
  const letters = { measureText: (text: string) => ({ width: text.length }) }
  expect(wrapReviewText(letters, 'çok güüüüüüzel bu', 6)).toEqual(['çok', 'güüüüü', 'üzel', 'bu'])
})
