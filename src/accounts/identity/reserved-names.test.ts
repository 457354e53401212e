/*
 * Checks which names are refused as a handle, which also as a business name, and which are free,
 * then checks the look-alike table itself.
 */
import { expect, test } from 'vitest'
import { CONFUSABLE_LETTERS, isReservedName } from './reserved-names.ts'

/**
 * The handle's verdict comes first, then the one for display.
 */
const verdict = (name: string) => [isReservedName(name), isReservedName(name, 'display')]

// A "1" is tried as both letters: "4dm1n" needs it as "i", "he1p" as "l".
test.each([
  'ADMIN',
  'ADMİN',
  '@admin',
  '@dmin',
  'ad.min',
  '4dm1n',
  'admin_2026',
  '$upport',
  'he1p',
  'b1lling',
  '\u0430dmin',
  'r\u03BF\u03BFt',
  'ａｄｍｉｎ',
  'ad\u200Bmin',
  'Güvenlik',
  'Test 123',
  'Dovrel Works',
  'Ardena',
])('%s is reserved, even as a business name', (name) => {
  expect(verdict(name)).toEqual([true, true])
})

test.each(['dukkanowner', 'Pelora Kafe', 'pelora_kafe', 'Mail Kargo', 'Admin Kırtasiye'])(
  '%s is a business name, but no handle',
  (name) => expect(verdict(name)).toEqual([true, false]),
)

test.each(['', '  ', '@@', '2026', 'nullable', 'badminton', 'Destek Ayakkabı', 'Taş Fırın', 'Цветы', '花屋'])(
  '"%s" is free',
  (name) => expect(verdict(name)).toEqual([false, false]),
)

// `letterTable` pairs letters by position. If the Latin side were too short, a letter would map to
// nothing and fail the pattern here.
test('every look-alike is a foreign letter with a Latin one for it', () => {
  const pairs = Object.entries(CONFUSABLE_LETTERS).map((pair) => pair.join(''))
  expect(pairs.filter((pair) => !/^[\p{Script=Cyrillic}\p{Script=Greek}][a-z]$/u.test(pair))).toEqual([])
})
