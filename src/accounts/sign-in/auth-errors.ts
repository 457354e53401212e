/*
 * Turns an error of the authentication service into a refusal that the screen can show.
 * `refusalOf` goes by status and code first, since these can tell which field is at fault. What
 * they do not settle goes to `authErrorMessage`, which looks for telling words in the message, and
 * the first match wins.
 */
import { RESERVED_NAME_MESSAGE } from '#accounts/identity/reserved-names.ts'
import type { Locale } from '#core/config/locale.ts'
import { type LoginField, type LoginOutcome, refuse } from './login-form.ts'
import { LOGIN_TEXTS, type LoginTexts } from './login-texts.ts'
import { MIN_PASSWORD_LENGTH } from './password-length.ts'

export interface AuthError {
  code?: string
  message?: string
  status?: number
}

export const EMAIL_VERIFY_ERROR_CODES = ['EMAIL_NOT_VERIFIED', 'VERIFICATION_EMAIL_FAILED']

export const hasTurkishLetter = (text: string) => /[çğıöşüÇĞİÖŞÜ]/.test(text)

/** The screen's words for a message of the authentication service, which speaks English to developers. */
export function authErrorMessage(message = '', texts: LoginTexts = LOGIN_TEXTS.tr): string {
  // Finds parts of words in any case, so 'verif' covers both 'verified' and 'verification'.
  const says = (...words: string[]) => words.some((word) => message.toLowerCase().includes(word))
  if (!message.trim()) return texts.errGeneric
  if (says('already', 'exists', 'registered')) return texts.errExists
  // Comes before the test for length, so a message with both 'invalid' and 'password' ends here
  // even if it also says 'short'.
  if (says('invalid') && says('password', 'credential', 'email')) return texts.errBad
  if (says('verif')) return texts.errVerify
  if (says('too many', 'rate limit')) return texts.errRate
  if (says('password') && says('short', 'least', `${MIN_PASSWORD_LENGTH}`)) return texts.errShort
  // One Turkish letter is enough for the message to be shown as it is, whatever the screen's
  // language.
  if (hasTurkishLetter(message)) return message
  // Four Latin letters in a row count as words for developers and give the general text; '503' has
  // none and is shown.
  return /[a-z]{4}/i.test(message) ? texts.errGeneric : message
}

/** Under its field where the service's error is about one. */
export function refusalOf(
  error: AuthError,
  locale: Locale,
  passwordField: LoginField = 'password',
): LoginOutcome {
  const texts = LOGIN_TEXTS[locale]
  const isAboutAddress = error.code === 'VALIDATION_ERROR' && error.message?.includes('email')
  // Asked before the codes, so a 429 is told as too many tries whatever its code.
  if (error.status === 429) return refuse(texts.errRate)
  if (error.code === 'INVALID_EMAIL' || isAboutAddress) return refuse(texts.badEmail, 'email')
  // The caller names the field: setNewPassword passes 'newPassword', as its form has no 'password'
  // field.
  if (error.code === 'PASSWORD_TOO_LONG') return refuse(texts.errLong, passwordField)
  if (error.code === 'NAME_REFUSED') return refuse(RESERVED_NAME_MESSAGE[locale], 'fullName')
  // The service's own sentence, in the caller's language. All else is the sign-in library's.
  if (error.code === 'REFUSED' && error.message) return refuse(error.message)
  return refuse(authErrorMessage(error.message, texts))
}
