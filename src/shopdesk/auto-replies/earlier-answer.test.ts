/*
 * Checks which earlier rule counts as answering the same as a new one, and how the two are merged.
 * Each row of the table is tried against the same `RULES`, whose ids are their positions in the
 * list.
 */
import { expect, test } from 'vitest'
import { findEarlierAnswer, inPlaceOf } from './earlier-answer.ts'

const RULES = [
  ['kargo, teslimat', 'Merhaba! Kargo 60 TL.'],
  ['kargo', 'Kargo iki günde elinizde.'],
  ['fiyat, simit', 'Merhaba! Simit 20 TL.'],
  ['fiyat, börek', 'Börek fiyatı 90 TL.'],
  ['fiyat, çay', 'Çay fiyatı 15 TL.'],
  ['Ücret', "Ücretler için DM'den yazın."],
].map(([keywords = '', reply = ''], place) => ({ id: `${place}`, keywords, reply, autoSend: true }))

// "Simitler 25 TL." finds rule 2, since its "simit" stands inside "simitler" and in no other
// reply. "Poğaça fiyatı 30 TL." finds none: "fiyatı" is in rules 3 and 4 alike.
test.each([
  ['kargo', 'Kargo 90 TL.', '0'],
  ['kargo ücreti', 'Kargo: 90 ₺', '0'],
  ['kargo', 'Kargonuz üç günde elinizde.', '1'],
  ['fiyat', 'Simitler 25 TL.', '2'],
  ['ucret', 'Ucretler profilimizde.', '5'],
  ['fiyat, poğaça', 'Poğaça fiyatı 30 TL.', undefined],
  ['fiyat', 'Merhaba! Açma 20 TL.', undefined],
  ['simitçi', 'Kapıda ödeme yok.', undefined],
  // The same rule once more, as after a lost answer.
  ['kargo', 'Kargo iki günde elinizde.', undefined],
])('“%s: %s” seems to answer the same as rule %s', (keywords, reply, id) => {
  expect(findEarlierAnswer({ keywords, reply, autoSend: true }, RULES)?.earlier.id).toBe(id)
})

test('in the place of an earlier rule, a reply is found by the keywords of both', () => {
  const added = { keywords: 'Kargo, kargo ücreti', reply: 'Kargo 90 TL.', autoSend: false }
  expect(inPlaceOf(RULES[0]!, added)).toEqual({
    ...added,
    id: '0',
    keywords: 'kargo, teslimat, kargo ücreti',
  })
})
