/*
 * Checks keyword matching through `matchKeywordRule`: Turkish letter case, punctuation, short
 * keywords, the limit on their number, and the order of the rules.
 */
import { expect, test } from 'vitest'
import { matchKeywordRule } from './keyword-rule.ts'

const rule = (keywords: string) => ({ id: keywords, keywords, reply: 'Yanıt', autoSend: false })

// "x" is too short and is dropped before the keywords are counted, so "onuncu" is the tenth and
// still matches, while "sonraki" is the eleventh and does not.
test.each([
  ['fiyat, kaç para', 'Fiyatı nedir?', true],
  ['fiyat, kaç para', 'KAÇ \n PARA?', true],
  ['FİYAT', 'fiyat', true],
  ['FİYAT', 'FIYAT', false],
  ['kaç', 'bu kaç lira', true],
  ['kaç', 'kaça olur', false],
  ['e-posta', 'E-posta adresiniz?', true],
  ['kaç para?', 'kaç para', true],
  ['a, ,?!', 'a ?!', false],
  ['fiyat', '😍 ?!', false],
  ['x,k1,k2,k3,k4,k5,k6,k7,k8,k9,onuncu,sonraki', 'onuncu', true],
  ['x,k1,k2,k3,k4,k5,k6,k7,k8,k9,onuncu,sonraki', 'sonraki', false],
])('the keywords "%s" and the message "%s": %s', (keywords, message, matches) => {
  expect(matchKeywordRule(message, [rule(keywords)]) !== undefined).toBe(matches)
})

test('the earlier rule wins, wherever its word stands', () => {
  expect(matchKeywordRule('kargo fiyatı', [rule('fiyat'), rule('kargo')])?.id).toBe('fiyat')
})
