/*
 * Judges what was typed before a step sends anything; the steps in email-auth.ts return the
 * refusal instead of going on. The checks build on each other: checkSignUp leads into checkSignIn,
 * which starts with checkEmail. Each stops at its first fault, so the order of the tests decides
 * which field is named.
 */
import { cleanIdentity, missingIdentityFields } from '#accounts/identity/identity.ts'
import { RESERVED_NAME_MESSAGE, reservedIdentityFields } from '#accounts/identity/reserved-names.ts'
import { isEmailAddress } from '#core/config/email-address.ts'
import type { Locale } from '#core/config/locale.ts'
import { BAD_PHONE_MESSAGE, normalizeTrPhone } from '#core/session/phone.ts'
import { type Credentials, type LoginFields, type LoginOutcome, refuse } from './login-form.ts'
import { LOGIN_TEXTS } from './login-texts.ts'
import { MIN_PASSWORD_LENGTH } from './password-length.ts'

// Each check answers with the refusal, or with nothing when the form may be sent.

export function checkEmail(typed: string, locale: Locale): LoginOutcome | undefined {
  const email = typed.trim()
  if (!email) return refuse(LOGIN_TEXTS[locale].needEmail, 'email')
  return isEmailAddress(email) ? undefined : refuse(LOGIN_TEXTS[locale].badEmail, 'email')
}

/**
 * The password is looked at only once the address has passed. It is not trimmed and its length is
 * not judged here.
 */
export function checkSignIn({ email, password }: Credentials, locale: Locale): LoginOutcome | undefined {
  return checkEmail(email, locale) ?? (password ? undefined : refuse(LOGIN_TEXTS[locale].needPw, 'password'))
}

/** In the order of the form, so that the focus goes to the first field that lacks something. */
export function checkSignUp(
  fields: LoginFields,
  hasConsent: boolean,
  locale: Locale,
): LoginOutcome | undefined {
  const texts = LOGIN_TEXTS[locale]
  const [missing] = missingIdentityFields(fields)
  // A full name can be missing although something was typed: 'Ayla' asks for the surname, a blank
  // one for the details in general.
  const hasOneName = missing === 'fullName' && fields.fullName.trim() !== ''
  if (missing) return refuse(hasOneName ? texts.needSurname : texts.needIdentity, missing)
  // Judges the cleaned names, because these are what signUp keeps and saves.
  const [reserved] = reservedIdentityFields(cleanIdentity(fields))
  if (reserved) return refuse(RESERVED_NAME_MESSAGE[locale], reserved)
  // Blanks alone count as no phone and pass; '12' is refused.
  const isPhoneBad = fields.phone.trim() !== '' && !normalizeTrPhone(fields.phone)
  if (isPhoneBad) return refuse(BAD_PHONE_MESSAGE[locale], 'phone')

  const refusal = checkSignIn(fields, locale)
  if (refusal) return refusal
  // Only after checkSignIn, so an empty password is told as missing and not as short. Seven
  // characters are refused, eight pass.
  if (fields.password.length < MIN_PASSWORD_LENGTH) return refuse(texts.errShort, 'password')
  // Consent comes last and names no field, so its refusal stands in the error line.
  return hasConsent ? undefined : refuse(texts.needDisclosure)
}

export function checkNewPassword(fields: LoginFields, locale: Locale): LoginOutcome | undefined {
  const texts = LOGIN_TEXTS[locale]
  if (fields.newPassword.length < MIN_PASSWORD_LENGTH) return refuse(texts.newShort, 'newPassword')
  // Compared exactly as typed, so a trailing blank in one of the two is a mismatch.
  return fields.repeatedPassword === fields.newPassword
    ? undefined
    : refuse(texts.mismatch, 'repeatedPassword')
}
