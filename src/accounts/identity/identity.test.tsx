/*
 * Pins down how typed names are tidied, what counts as a complete identity, and who may read or
 * remove the one kept in the tab.
 */
import { expect, test } from 'vitest'
import { cleanFullName, cleanIdentityText, parseSignupIdentity } from './identity.ts'
import { forgetKeptIdentity, keepIdentity, keptIdentityOf } from './kept-identity.ts'

const AYLA = { nickname: 'ayla', fullName: 'Ayla Öztürk', businessName: 'Ayla Atölye' }

// The last row has 79 letters and an emoji of two UTF-16 units, 81 in all. A cut at 80 would halve
// the emoji, so it is dropped whole.
test.each([
  ['  Taş \n  Fırın ', 'Taş Fırın'],
  ['ş'.repeat(500), 'ş'.repeat(80)],
  [`${'a'.repeat(79)}🥐`, 'a'.repeat(79)],
])('a name is tidied and cut (%#)', (typed, cleaned) => {
  expect(cleanIdentityText(typed)).toBe(cleaned)
})

// Two words need two characters or more: "Ay Ö" has one such word, "A Ay Öz" has two.
test.each([
  ['Ayla', ''],
  ['Ay Ö', ''],
  ['A Ay Öz', 'A Ay Öz'],
  ['محمد علي', 'محمد علي'],
])('the full name "%s" is "%s"', (typed, cleaned) => {
  expect(cleanFullName(typed)).toBe(cleaned)
})

test.each([null, 'text', { ...AYLA, nickname: 7 }, { ...AYLA, fullName: 'Ayla' }])(
  '%j is no identity',
  (stored) => {
    expect(parseSignupIdentity(stored)).toBeUndefined()
  },
)

test('what a sign-up left in the tab is for its own account alone', () => {
  keepIdentity('Ayla@example.com', AYLA)
  expect(keptIdentityOf('can@example.com')).toBeUndefined()
  forgetKeptIdentity('can@example.com')
  expect(keptIdentityOf('ayla@example.com')).toEqual(AYLA)
  forgetKeptIdentity('ayla@example.com')
  expect(keptIdentityOf('ayla@example.com')).toBeUndefined()
})
