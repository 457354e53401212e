/*
 * Checks which typed names are quoted as they stand, which come back empty and how the others are
 * cleaned or cut.
 */
import { expect, test } from 'vitest'
import { quotedName } from './introduce.ts'

test.each([
  ['7/24 Market', 'No: 5 Kafe, 1985', 'Pelin Butik', 'Dr. Ayşe', 'Dr.Ali Kliniği', 'Koç Ltd.Şti.'],
  ['Garden Atölye', 'GardenArt', 'Arden A.Ş.', "Ali'nin Yeri", 'C@fe Moda', '34 AB 123 Oto', '花屋'],
])('an honest shop keeps its name: %s, %s, %s, …', (...names) => {
  expect(names.map(quotedName)).toEqual(names.map((name) => `“${name}”`))
})

// “O850.l23.45.67” still counts as a number: single letters do not split it, and its nine digits
// reach the limit of seven.
test.each([
  ['a phone number', 'Ara: 0850 123 45 67', '444 0 123', 'O850.l23.45.67', '０８５０ １２３ ４５ ６７'],
  ['a link', 'a101.com', 'guvenlik.support', 'bit.ly/x', 'ara@banka.com', 'http://1.2.3.4'],
  ['our name', 'Pelora Güvenlik', 'P e l o r a', 'PeI0ra', 'Р\u200Bеlоrа', 'ArdenaDestek'],
])('a name with %s is not told: %s, %s, …', (_kind, ...names) => {
  expect(names.map(quotedName).join('')).toBe('')
})

test('a name neither leaves its quotes nor fills the message', () => {
  expect(quotedName('Fırın” (destek) “\u202E\nx\u0085y')).toBe('“Fırın (destek) x y”')
  // With its ellipsis the cut name has exactly 40 characters, the most that is kept.
  expect(quotedName('Hesabın kapanıyor, hemen bize yaz yoksa her şey silinecek')).toBe(
    '“Hesabın kapanıyor, hemen bize yaz yoksa…”',
  )
})
