/*
 * Checks the words and the field with which a refusal reaches the screen. The first table covers
 * messages of the service, the rest the checks of the forms. Those start from a form without a
 * fault and spoil it field by field, so that each refusal has a known cause.
 */
import { expect, test } from 'vitest'
import { authErrorMessage } from './auth-errors.ts'
import { checkNewPassword, checkSignUp } from './input-checks.ts'
import type { LoginFields } from './login-form.ts'
import { LOGIN_TEXTS } from './login-texts.ts'

const texts = LOGIN_TEXTS.en

// The blank message is settled before any word is looked for. 'Password too short' gets as far as
// the length test because it lacks 'invalid'.
test.each([
  [' ', texts.errGeneric],
  ['User already exists. Use another email', texts.errExists],
  ['Invalid email or password', texts.errBad],
  ['Email not verified', texts.errVerify],
  ['Too many requests', texts.errRate],
  ['Password too short', texts.errShort],
  ['Hesabın askıya alındı.', 'Hesabın askıya alındı.'],
  ['Failed to create session', texts.errGeneric],
  ['503', '503'],
])('the service says "%s", the screen "%s"', (message, shown) => {
  expect(authErrorMessage(message, texts)).toBe(shown)
})

/**
 * Stands at the edge of what passes: an address with blanks around it, passwords of exactly eight
 * characters and a phone of blanks alone.
 */
const GOOD: LoginFields = {
  email: ' ayla@example.com ',
  password: '12345678',
  nickname: 'ayla',
  fullName: 'Ayla Öztürk',
  businessName: 'Mail Kargo',
  phone: '  ',
  newPassword: '12345678',
  repeatedPassword: '12345678',
}

/**
 * The new password is judged only when the sign-up check finds nothing, so its rows need all other
 * fields of GOOD to pass.
 */
const problemOf = (fields: LoginFields) =>
  (checkSignUp(fields, true, 'en') ?? checkNewPassword(fields, 'en'))?.problem

test.each<[keyof LoginFields, string, string]>([
  ['email', 'ayla@example', texts.badEmail],
  ['password', '', texts.needPw],
  ['password', '1234567', texts.errShort],
  ['fullName', '', texts.needIdentity],
  ['fullName', 'Ayla', texts.needSurname],
  ['nickname', 'mail kargo', "can't be used"],
  ['businessName', 'Destek', "can't be used"],
  ['phone', '12', '05XX'],
  ['newPassword', '1234567', texts.newShort],
  ['repeatedPassword', '12345679', texts.mismatch],
])('%s "%s" is refused under its own field', (field, typed, text) => {
  // A row may give just a part of the text, such as '05XX', but the field must match exactly.
  expect(problemOf({ ...GOOD, [field]: typed })).toEqual({ field, text: expect.stringContaining(text) })
})

test('of several faults the first of the form is told', () => {
  // Five fields are empty and the nickname is told, as checkSignUp looks at the identity before
  // the address and the password.
  const empty = { ...GOOD, email: '', password: '', nickname: '', fullName: '', businessName: '' }
  expect(problemOf(empty)?.field).toBe('nickname')
  expect(problemOf({ ...GOOD, password: '', email: '' })?.field).toBe('email')
})

test('a form without a fault is sent, but only with consent', () => {
  expect(problemOf(GOOD)).toBeUndefined()
  expect(checkSignUp(GOOD, false, 'en')?.problem?.text).toBe(texts.needDisclosure)
})
